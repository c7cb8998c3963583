namespace Zendria.Engine.Input;

/// <summary>A finger on the screen, in pixels from the lower left corner.</summary>
public readonly record struct Touch(int Id, Vector2 Position);
