// Helpers to write the rows of a picture table.

/** A button's picture and its pressed one, "…_hover": `drawing` gets the look. */
export const pressable = (path, width, height, drawing) => {
  const [, name, ending] = /^(.*?)(\.\w+)$/.exec(path);
  return [
    [path, width, height, drawing('normal')],
    [`${name}_hover${ending}`, width, height, drawing('pressed')],
  ];
};

export const seatColours = ['red', 'blue', 'yellow', 'green'];

/** A button's pictures in the colours of all seats. */
export const inSeatColours = (path, width, height, drawing) => seatColours.flatMap(colour =>
  pressable(path(colour), width, height, look => drawing(colour, look)));
