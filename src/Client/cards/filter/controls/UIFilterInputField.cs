/*
 * Adds no behaviour to InputFieldBase, only a type of its own.
 */
using Brannock.UI;

public sealed class UIFilterInputField : InputFieldBase;
