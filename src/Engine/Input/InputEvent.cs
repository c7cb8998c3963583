/*
 * Carries one report to the next step; Code or Value stays zero where unused.
 */
namespace Zendria.Engine.Input;

internal readonly record struct InputEvent(InputKind Kind, int Code, Vector2 Value);
