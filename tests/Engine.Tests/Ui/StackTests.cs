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
        Assert.Equal((300, 300), Size(list));
        Assert.Equal((220, 80), Size(save));
        Assert.Equal(240, leave.Rect.OffsetMin.X);
        title.SetActive(false);
        _ui.Step();
        Assert.Equal((300, 410), Size(list));
        Assert.Throws<InvalidOperationException>(() => save.Tall(10));
    }

    private static (int Width, int Height) Size(SceneObject item) => ((int)MathF.Round(item.Rect.Rect.Size.X), (int)MathF.Round(item.Rect.Rect.Size.Y));
}
