namespace Zendria.Client.Ui.Controls;

/// <summary>A click copies a text: that of the label on the same object, unless it is given one.</summary>
public sealed class ClickToCopy : Component
{
    public string? Text { get; set; }

    protected override void OnFirstFrame()
    {
        if (Object.GetComponent<Label>() is { } label) label.CatchesPointer = true;
        var button = Object.GetComponent<Button>() ?? Object.AddComponent<Button>();
        button.Clicked += Copy;
    }

    private void Copy()
    {
        if ((Text ?? Object.GetComponent<Label>()?.Text) is not { } text) return;
        App.Platform.Clipboard.Text = text;
        UIManager.Notifications.ShowNotification(LocMan.Get("GENUI_COPIED"));
    }
}
