namespace Zendria.Client.Customization.Editing;

/// <summary>Says whose dot this is, and which.</summary>
public sealed class DotWrapper : Component
{
    public RingColorPicker? pickerParent { get; set; }

    public int myID { get; set; } = -1;
}
