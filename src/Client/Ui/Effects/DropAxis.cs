/*
 * Picks the coordinate that Dropper moves; the values index its position.
 */
namespace Zendria.Client.Ui.Effects;

public enum DropAxis
{
    X = 0,
    Y = 1,
    Z = 2,
}
