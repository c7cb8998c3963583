/*
 * Shows one button for each entry of a table of dialogs and prints the answer that comes back.
 * Build makes the buttons and remembers them; Script walks over that list, so it finds nothing to
 * click unless Build has run. For each button it opens the dialog, cancels it and waits until it
 * is gone. All the dialogs answer through Note.
 */
namespace Zendria.Gallery.Hub;

internal sealed class DialogsPage : IGalleryScene
{
    /// <summary>
    /// A new entry gets its button and its round in the script without further changes, but the
    /// rows below have to leave room for it.
    /// </summary>
    private static readonly (string Name, Action<DialogManager, DialogManager.DialogResultHandler> Show)[] s_kinds =
    [
        ("Message", static (dialogs, answer) => dialogs.ShowMessageBox("The market opens again tomorrow morning.", "OK", answer)),
        ("Question", static (dialogs, answer) => dialogs.ShowQuestionBox("Leaving already?", answer)),
        ("Spinner", static (dialogs, answer) => dialogs.ShowSpinnerBox("Looking for a worthy opponent...", "Cancel", answer)),
        ("Request", static (dialogs, answer) => dialogs.ShowRequestBox("Marta of the Harbour Otters wants to be friends.", "Accept", "Decline", answer)),
        ("Reply", static (dialogs, answer) => dialogs.ShowReplyBox("Marta", "Good match! That lob in the last minute was cheeky. Another one tonight?", "Reply", answer)),
        ("Input", static (dialogs, answer) => dialogs.ShowInputBox("What is your team called?", "OK", "Harbour Otters", answer)),
    ];

    private readonly List<Button> _buttons = [];
    private Label? _answer;

    public string Name => "Hub/Dialogs";

    public void Build(Scene scene)
    {
        // Without this, a second Build would leave the buttons of the earlier scene in the list,
        // and the script would try those first.
        _buttons.Clear();
        HubPage.Build(scene, "Dialogs", (body, hub) =>
        {
            for (var i = 0; i < s_kinds.Length; i++)
            {
                // Taken out inside the loop, so each button keeps its own show. A lambda that used
                // i would read it after the loop, when it is past the end.
                var (name, show) = s_kinds[i];
                // Steps of 130 and a height of 108 leave gaps of 22. The sixth row ends at 758,
                // clear of the answer at 820.
                _buttons.Add(body.AddButton(name, name, Theme.Buttons.Normal, () => show(hub.dlgMgr, Note)).Row(i * 130, 108, 100, 100));
            }
            _answer = body.AddLabel("Answer", "", Theme.Texts.Heading).Row(820, 120);
        });
    }

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        foreach (var button in _buttons)
        {
            script.Click($"Open {button.Object.Name}", () => button.Object);
            script.Until("It is open", () => UIManager.DialogMgr.DialogActive);
            script.Do("Answer it", () => UIManager.DialogMgr.CancelAll());
            // A negative id means that no dialog is active. Only then does the next round click
            // its button.
            script.Until("It is gone", () => UIManager.DialogMgr.ActiveDialogUID < 0);
        }
    }

    /// <summary>
    /// A result without data prints just its name, since null becomes empty text.
    /// </summary>
    private void Note(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData) =>
        _answer?.Text = $"{result} {resultData}";
}
