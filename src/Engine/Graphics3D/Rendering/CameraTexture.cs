namespace Zendria.Engine.Graphics3D;

/// <summary>
/// What a camera sees, as a picture for the interface or a material. Clear where nothing was drawn, if the camera's
/// background is. It keeps its last picture when the camera is switched off, which a portrait should do.
/// </summary>
public sealed class CameraTexture(int width, int height) : PaintedTexture(width, height);
