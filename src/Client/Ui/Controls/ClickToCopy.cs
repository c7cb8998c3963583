namespace Zendria.Client.Ui.Controls;

/// <summary>A click copies the text of the label on the same object.</summary>
public sealed class ClickToCopy : Component
{
    protected override void OnFirstFrame()
    {
        if (Object.GetComponent<Label>() is { } label) label.CatchesPointer = true;
        var button = Object.GetComponent<Button>() ?? Object.AddComponent<Button>();
        button.Clicked += Copy;
    }

    private void Copy()
    {
        if (Object.GetComponent<Label>()?.Text is not { } text) return;
        App.Platform.Clipboard.Text = text;
        UIManager.Notifications.ShowNotification(LocMan.Get("GENUI_COPIED"));
    }
}
