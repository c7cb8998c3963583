namespace Zendria.Client.Ui.Effects;

/// <summary>Hides its object as soon as it is active.</summary>
public sealed class DisableOnStart : Component
{
    protected override void OnFirstFrame()
    {
        Enabled = false;
        Object.SetActive(false);
    }
}
