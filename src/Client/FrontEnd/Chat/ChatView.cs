/*
 * Builds the chat room's screen and keeps its scrolled text as high as its lines. The constructor
 * lays out frame, empty sign, scroller and writing row, whose send action comes from ChatPanel.
 * ChatPanel then calls Show with the whole talk, and Fit in each frame to catch a new width; when
 * Fit returns true, it sets the scroll position again shortly after.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Chat;

internal sealed class ChatView
{
    // It scrolls, so it needs no shrinking: one long link would halve all lines.
    private static readonly TextStyle s_lines = Theme.Texts.Body with { Size = 27, Smallest = 0, LineHeight = 1.45f };

    public readonly Button Back;
    public readonly ScrollView Scroller;
    public readonly Label Display;
    public readonly InputField Input;

    private readonly Shutter _silence;
    private float _width;

    public ChatView(SceneObject screen, Action send)
    {
        var frame = screen.AddFrame(LocMan.Get("CHAT_TITLE")).Widen();
        Back = frame.Back;
        var rows = TeamSide.AddColumn(frame.Body, TeamPose.Greeting).AddStack("Rows", gap: 16, margin: 0);
        var sheet = rows.AddPanel("Sheet", Theme.Panels.Card).Object;
        _silence = sheet.AddEmptySign(IconSet.Chat, LocMan.Get("CHAT_EMPTY"), Theme.Texts.CardTitle).Sign;
        _silence.InstantShow();
        Scroller = sheet.AddScrollView("Lines", 0).Fill(26, 26, 16, 14);
        Display = Scroller.Content.Object.AddLabel("Text", "", s_lines, TextAlign.Left).Fill(0, 0, 22, 0);
        Input = rows.AddGroup("Say").Tall(104).AddWritingRow(LocMan.Get("GAME_CHAT_HINT"), IconSet.Play, send);
        Input.KeepsText = true;
    }

    public void Show(string lines)
    {
        // The sign is open from the start and goes with the first lines; nothing here brings it
        // back.
        if (_silence.IsOpen) _silence.Hide();
        (Display.Text, _width) = (lines, 0);
        // The width was just set to 0, so Fit measures anew even if the window hasn't changed.
        Fit();
    }

    /// <summary>Gives the lines the height that they need at the window's width.</summary>
    /// <returns>Whether they had another one.</returns>
    public bool Fit()
    {
        var width = Display.Object.Rect.Rect.Width;
        if (width == _width) return false;
        _width = width;
        Scroller.Content.SetSize(Scroller.Content.Rect.Size with { Y = Display.PreferredHeight });
        return true;
    }
}
