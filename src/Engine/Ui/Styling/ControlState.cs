/*
 * The order is binding, because ButtonStyle uses these values as indexes, from Normal at 0 to
 * Disabled at 3.
 */
namespace Zendria.Engine.Ui.Styling;

public enum ControlState { Normal, Hovered, Pressed, Disabled }
