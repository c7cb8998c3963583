/*
 * Checks the sizes that stacks, rows and halves give their children, and how a layout changes when
 * the window turns from tall to wide. Tests add groups with fixed or open sizes, step or resize so
 * that the layout runs, and compare whole units through Size.
 */
namespace Zendria.Engine.Tests.Ui;

public sealed class StackTests : IDisposable
{
    private readonly UiFixture _ui = new();

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void Rows_keep_their_height_share_the_rest_and_close_up_when_one_is_hidden()
    {
        var stack = _ui.Root.AddGroup("Card").At(Anchor.TopLeft, 0, 0, 300, 500).AddStack("Rows", gap: 10, margin: 0);
        var title = stack.AddGroup("Title").Tall(100);
        var list = stack.AddGroup("List");
        var buttons = stack.AddRow("Buttons", gap: 20).Tall(80);
        var (save, leave) = (buttons.AddGroup("Save"), buttons.AddGroup("Leave").Wide(60));
        _ui.Step();
        Assert.Equal((300, 100), Size(title));
        // The list gets what is left: 500 - 100 - 80 - 2 x 10 = 300. In the row, "Save" gets 300 -
        // 60 - 20 = 220, so "Leave" starts at 240.
        Assert.Equal((300, 300), Size(list));
        Assert.Equal((220, 80), Size(save));
        Assert.Equal(240, leave.Rect.OffsetMin.X);
        title.SetActive(false);
        _ui.Step();
        // A hidden row gives up its gap as well: 500 - 80 - 10 = 410.
        Assert.Equal((300, 410), Size(list));
        // "Save" stands in a row, where only the width can be set for a single child.
        Assert.Throws<InvalidOperationException>(() => save.Tall(10));
    }

    [Fact]
    public void An_element_takes_its_other_form_with_the_window_also_while_it_is_hidden()
    {
        var element = _ui.Root.AddGroup("Element");
        element.WhenTurned(isWide => element.At(Anchor.Center, 0, 0, isWide ? 200 : 100, 50));
        // No step has run yet, so WhenTurned must call its action at once, not only at the next
        // turn.
        Assert.Equal((100, 50), Size(element));
        _ui.Resize(1280, 720);
        Assert.Equal((200, 50), Size(element));
        element.SetActive(false);
        _ui.Resize(720, 1280);
        element.SetActive(true);
        Assert.Equal((100, 50), Size(element));
    }

    [Fact]
    public void Halves_stand_side_by_side_as_long_as_the_window_is_wide()
    {
        var halves = _ui.Root.AddGroup("Body").At(Anchor.TopLeft, 0, 0, 648, 500).AddHalves("Halves", gap: 10);
        var (thing, choices) = (halves.AddGroup("Thing").Tall(100), halves.AddGroup("Choices"));
        _ui.Step();
        // Stacked, the second half gets 500 - 100 - 10 = 390.
        Assert.Equal(((648, 100), (648, 390)), (Size(thing), Size(choices)));
        _ui.Resize(1280, 720);
        // Side by side, both take the full height and the 100 of Tall no longer counts. Of the 648
        // units 48 stay between them, so the gap of 10 belongs to the stacked form only.
        Assert.Equal(((300, 500), (300, 500)), (Size(thing), Size(choices)));
        choices.Wide(200);
        // 648 - 200 - 48 = 400. In the tall window below, the fixed width has no effect.
        Assert.Equal((400, 500), Size(thing));
        _ui.Resize(720, 1280);
        Assert.Equal(((648, 100), (648, 390)), (Size(thing), Size(choices)));
    }

    private static (int Width, int Height) Size(SceneObject item) => ((int)MathF.Round(item.Rect.Rect.Size.X), (int)MathF.Round(item.Rect.Rect.Size.Y));
}
