namespace Zendria.Client.Services.Localisation;

/// <summary>Keeps the label of its object in the current language.</summary>
public sealed class LocalizedText : Component, LocMan.LocalizationListener
{
    private Label? _textField;

    /// <summary>The key of the text; an empty one leaves the label alone.</summary>
    public string LocalizationTag { get; set; } = "";

    /// <summary>The text has placeholders.</summary>
    public bool NeedsFormatting { get; set; }

    public void UpdateLocalization(LocMan loc)
    {
        if (_textField is not null && LocalizationTag.Length > 0)
            _textField.Text = NeedsFormatting ? loc.InstFormat(LocalizationTag) : loc.InstGet(LocalizationTag);
    }

    protected override void OnCreated() => _textField = Object.GetComponent<Label>();

    protected override void OnFirstFrame()
    {
        if (_textField is not null) LocMan.Instance?.RegisterListener(this);
    }

    protected override void OnDestroyed() => LocMan.Instance?.UnregisterListener(this);
}
