namespace Zendria.Engine.Graphics3D;

/// <summary>Numbers of OpenGL that the graphics library takes without naming them.</summary>
internal static class GlCode
{
    public const int Byte = 0x1401, Float = 0x1406;
    public const int Linear = 0x2601, LinearOfMipmap = 0x2701;
    public const int WhenEnlarged = 0x2800, WhenReduced = 0x2801;
    public const int Across = 0x2802, Along = 0x2803, Repeat = 0x2901;
    public const int Maximum = 0x8008, Add = 0x8006, PresentColor = 0x0306;

    // The binding's own numbers for the side that isn't drawn.
    public const int CullFront = 0;
    public const int CullBack = 1;
}
