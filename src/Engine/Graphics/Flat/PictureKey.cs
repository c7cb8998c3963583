namespace Zendria.Engine.Graphics.Flat;

/// <summary>Everything that decides how a painted picture looks. Equal keys share one picture.</summary>
public readonly record struct PictureKey(object Source, string Text = "", uint Color = 0, int Variant = 0, float Width = 0, float Height = 0);
