/*
 * Reads the texts on the screen and passes on those that have changed. Read finds the open box,
 * sets BoxType and hands the text of each place to Note, which compares it with the last one kept
 * in _shown. BoxText comes from there too, so it is as old as the last Read.
 */
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Support.Lines;

/// <summary>Tells each text once that a box, a banner, an announcement or a card shows.</summary>
internal sealed class ScreenReader(Action<string, string> tell)
{
    private readonly Dictionary<string, string> _shown = [];
    private Label? _refusal;

    /// <summary>What kind of box is open: the name of its type.</summary>
    public string BoxType { get; private set; } = "";

    public string BoxText => _shown.GetValueOrDefault("box", "");

    public void Read(bool isInMatch)
    {
        var boxes = UIManager.DialogMgr;
        var box = boxes.DialogActive ? boxes.Object.Children.FirstOrDefault(static box => box.ActiveSelf && box.Name != "Dim") : null;
        BoxType = box?.Name ?? "";
        Note("box", box);
        Note("banner", UIManager.Notifications.Object);
        if (isInMatch && MatchDirector.Instance is { Enabled: true } scene)
        {
            Note("announcement", scene.announcer.HasText ? scene.announcer.titleText.Text : "");
            Note("answer", scene.othersAnswer.HasText ? scene.othersAnswer.titleText.Text : "");
        }
        if (isInMatch) return;
        // The label is searched for once and kept; a look at another panel outside a match drops
        // it, so the next result screen is searched anew.
        if (UIManager.instance?.CurrentPanel is not PostMatchPanel screen) _refusal = null;
        else Note("rematch", (_refusal ??= screen.Object.GetComponentsInChildren<Label>(includeInactive: true).First(static label => label.Object.Name == "Refusal")).Text);
    }

    private void Note(string place, SceneObject? shown) =>
        Note(place, shown is null ? "" : string.Join(" | ", shown.GetComponentsInChildren<Label>().Select(static label => label.Text).Where(static text => text.Length > 0)));

    private void Note(string place, string text)
    {
        text = text.Replace('\n', ' ');
        // An empty text is remembered but not told, so a text that vanishes and returns is told
        // twice, while one that stays is told once.
        if (_shown.GetValueOrDefault(place, "") == text) return;
        _shown[place] = text;
        if (text.Length > 0) tell(place, text);
    }
}
