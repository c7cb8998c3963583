using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>What all screens share: a heading with the way back, and the room below it.</summary>
public sealed class ScreenFrame
{
    /// <summary>Left and right of everything on a screen.</summary>
    public const float Margin = 24;

    public const float HeadHeight = 116;

    /// <summary>The most that a button below a list takes, however wide that is.</summary>
    public const float ColumnWidth = 912;

    private const float ButtonSize = 84;

    private readonly SceneObject _column;

    /// <summary>Without a tab bar, a screen has a button back; with one, the tabs lead away.</summary>
    internal ScreenFrame(SceneObject screen, string title, bool hasTabs)
    {
        var column = _column = screen.AddColumn();
        Head = column.AddGroup("Head").Row(0, HeadHeight, Margin, Margin);
        Title = Head.AddLabel("Title", title, Theme.Texts.Title with { Size = 52, Smallest = 30 }, hasTabs ? TextAlign.Left : TextAlign.Center)
            .Fill(hasTabs ? 4 : ButtonSize + 12, 16, ButtonSize + 12, 20);
        Back = Head.AddCustomButton(IconSet.Back, Theme.Buttons.Normal).At(Anchor.Left, 0, -2, ButtonSize, ButtonSize);
        Back.Object.SetActive(!hasTabs);
        Body = column.AddGroup("Body");
        Body.Rect.Stretch(Margin, hasTabs ? TabBarLayout.Height + Margin : Margin, Margin, HeadHeight);
    }

    public SceneObject Head { get; }

    public Label Title { get; }

    public Button Back { get; }

    public SceneObject Body { get; }

    /// <summary>Takes a wide window's whole width, for lists that have something to show side by side.</summary>
    public ScreenFrame Widen()
    {
        _column.Widen();
        return this;
    }

    /// <summary>
    /// Parts the body, which now takes a wide window's whole width: there, what the screen is about stands at the left
    /// and what one chooses or presses beside it. In a tall window the one lies above the other. Give one of them a height
    /// for the tall window, and a width for the wide one if it wants less than half.
    /// </summary>
    public (SceneObject Thing, SceneObject Choices) AddHalves(float gap = 24)
    {
        _column.Widen();
        var halves = Body.AddHalves("Halves", gap);
        return (halves.AddGroup("Thing"), halves.AddGroup("Choices"));
    }
}
