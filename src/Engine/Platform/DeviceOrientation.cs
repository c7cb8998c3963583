namespace Zendria.Engine.Platform;

/// <summary>How a phone holds its picture. A desktop's window stays as it is.</summary>
public enum DeviceOrientation
{
    /// <summary>As the phone is held.</summary>
    Automatic = 0,
    Portrait = 1,
    LandscapeLeft = 2,
}
