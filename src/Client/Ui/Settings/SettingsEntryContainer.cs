/*
 * Lets one list row show entries of different types by hosting a widget inside itself. When an
 * entry arrives, pullData keeps the widget if the type is unchanged, or has MakeWidget destroy it
 * and instantiate the matching template, then passes the entry on. The pref templates must be set
 * before the first entry comes.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Ui.Settings;

/// <summary>A row that holds the widget for its entry's type, and keeps it for the next entry of that type.</summary>
public sealed class SettingsEntryContainer : QovListItem<SettingsEntry>
{
    /// <summary>
    /// Only means something while _internalPanel is set.
    /// </summary>
    private SettingsEntry.Type _internalType;
    private SceneObject? _internalObject;
    private QovListItem<SettingsEntry>? _internalPanel;

    public Template? prefCheck { get; set; }

    public Template? prefSlider { get; set; }

    public Template? prefCombo { get; set; }

    public Template? prefText { get; set; }

    public Template? prefButton { get; set; }

    public Template? prefTitle { get; set; }

    public Template? prefSpacer { get; set; }

    protected override void pullData()
    {
        // A button entry after a button entry reuses the widget; a slider entry after it replaces
        // the widget.
        if (_internalPanel is null || _internalType != MyItem.MyType) _internalPanel = MakeWidget(MyItem.MyType);
        // The setter makes the widget draw, so RefreshData on this row reaches it too.
        _internalPanel.MyItem = MyItem;
    }

    private QovListItem<SettingsEntry> MakeWidget(SettingsEntry.Type type)
    {
        // The fields are cleared before anything can throw, so after a failure the next entry
        // starts afresh instead of using a destroyed widget.
        _internalObject?.Destroy();
        (_internalObject, _internalPanel) = (null, null);
        return type switch
        {
            SettingsEntry.Type.Spacer => Make<SMSpacer>(type, prefSpacer),
            SettingsEntry.Type.Title => Make<SMTitle>(type, prefTitle),
            SettingsEntry.Type.Checkbox => Make<SMCheck>(type, prefCheck),
            SettingsEntry.Type.Combobox => Make<SMCombo>(type, prefCombo),
            SettingsEntry.Type.Slider => Make<SMSlider>(type, prefSlider),
            SettingsEntry.Type.Button => Make<SMButton>(type, prefButton),
            SettingsEntry.Type.Text => Make<SMText>(type, prefText),
            _ => throw new ArgumentException($"Can't set up an entry of type {type}, not supported"),
        };
    }

    /// <summary>
    /// A template that is unset and one that lacks the component T end in the same exception.
    /// </summary>
    private T Make<T>(SettingsEntry.Type type, Template? template) where T : QovListItem<SettingsEntry>
    {
        (_internalType, _internalObject) = (type, template?.Instantiate(Object));
        return _internalObject?.GetComponent<T>() ?? throw new ArgumentException($"Couldn't find inner controller for type {type}");
    }
}
