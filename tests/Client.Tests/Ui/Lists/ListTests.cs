/*
 * Checks how a list places, reuses, shows and scrolls its rows. Make and MakeCarousel build a list
 * of 300 by 200 whose rows are 50 high, so expected positions can be worked out by hand. Set
 * creates the rows at once, while Add and Remove wait for the next frame, as do layouts that
 * depend on a new size. Positions count downwards from the top, so lower rows have a negative Y.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.Tests.Ui.Lists;

public sealed class ListTests
{
    private static readonly Template s_row = new("Row", static row => row.AddComponent<TestRow>());

    /// <summary>
    /// With columns given, items run along the rows; with rows given, they run down the columns:
    /// item 1 is at 1,0 with three columns but at 0,1 with two rows. With neither, there is one
    /// column.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "0,0 1,0 2,0 0,1 1,1 2,1 0,2")]
    [InlineData(0, 2, "0,0 0,1 1,0 1,1 2,0 2,1 3,0")]
    [InlineData(0, 0, "0,0 0,1 0,2 0,3 0,4 0,5 0,6")]
    public void Items_fill_columns_or_rows(int columns, int rows, string cells)
    {
        using var stage = Make(out var list, made => (made.columns, made.rows) = (columns, rows));
        list.Set(Items(7));
        // Subtracting from zero keeps the first row from being written as "-0", which a plain
        // minus sign would give.
        Assert.Equal(cells, string.Join(' ', list.ItemControllers.Select(row => row.Object.Rect.AnchoredPosition).Select(at => $"{at.X / 100},{0 - at.Y / 50}")));
    }

    [Fact]
    public void Scale_and_spacing_place_the_rows_and_size_the_content()
    {
        using var stage = Make(out var list, static made =>
        {
            made.scale = 0.5f;
            made.vSpacing = 20;
            made.paddingTop = 7;
            made.paddingBottom = 9;
        });
        list.Set(Items(3));
        // The scale applies to height and spacing, not to the padding: a row takes (50 + 20) · 0.5
        // = 35, so the third begins at 7 + 70. Its own height of 25 and the bottom padding
        // complete the content.
        Assert.Equal(-7 - 70, list.ItemControllers[2].Object.Rect.AnchoredPosition.Y);
        Assert.Equal(7 + 70 + 25 + 9, list.contentPanel.Rect.Height);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rows_are_bound_again_and_hidden_ones_come_back(bool neverDestroy)
    {
        using var stage = Make(out var list, made => made.neverDestroy = neverDestroy);
        list.Set(Items(10));
        var rows = list.ItemControllers.ToArray();
        list.Set(Items(4));
        Assert.Equal(rows[..4], list.ItemControllers);
        Assert.Equal(neverDestroy ? 10 : 4, list.contentPanel.Object.Children.Count);
        // Shrinking and growing several times would show rows that pile up instead of being used
        // again.
        for (var i = 0; i < 3; i++)
        {
            list.Set(Items(10));
            list.Set(Items(4));
        }
        list.Set(Items(10));
        Assert.Equal(10, list.contentPanel.Object.Children.Count);
        Assert.All(list.ItemControllers, static (row, i) => Assert.True(row.Object.ActiveSelf && row.MyItem == $"{i}" && row.MyIndex == i));
        Assert.Equal(-9 * 50, list.ItemControllers[9].Object.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Changes_show_in_the_next_frame_and_are_told_of_once()
    {
        using var stage = Make(out var list);
        var told = 0;
        list.itemsCreated += () => told++;
        list.emptySign = stage.Root.AddGroup("Empty").AddComponent<Shutter>();
        list.Set([]);
        stage.Host.Step();
        Assert.True(list.emptySign.IsOpen);

        list.Add("a");
        list.Add(["b", "c"]);
        list.Remove("b");
        // Nothing has been built yet; the three changes are gathered and lead to one rebuild.
        Assert.Empty(list.ItemControllers);
        stage.Host.Step(2);
        Assert.Equal(["a", "c"], list.ItemControllers.Select(static row => row.MyItem));
        // One call is for the empty list, the other for all three changes together.
        Assert.Equal(2, told);
        stage.Host.Step(30);
        Assert.False(list.emptySign.IsOpen);

        var refreshes = ((TestRow)list.ItemControllers[1]).Refreshes;
        list.UpdateItem("c");
        Assert.Equal(refreshes + 1, ((TestRow)list.ItemControllers[1]).Refreshes);
    }

    [Fact]
    public void A_separator_has_a_row_without_an_item_and_every_row_is_created_in_its_size()
    {
        using var stage = Make(out var list);
        list.Set(["a", null, "b"]);
        Assert.Equal(["a", null, "b"], list.ItemControllers.Select(static row => row.MyItem));
        // The width is noted when the row is created, so this fails if the size is set only
        // afterwards.
        Assert.All(list.ItemControllers, static row => Assert.Equal(100, ((TestRow)row).CreatedWidth));
    }

    [Fact]
    public void Only_rows_in_the_viewport_are_on()
    {
        using var stage = Make(out var list, static made => (made.trackVisiblity, made.visibilityExclusion) = (true, 19));
        list.Set(Items(20));
        // Four rows of 50 fill the height of 200. Row 19 is excluded from the tracking and stays
        // on wherever the list stands.
        Assert.Equal([0, 1, 2, 3, 19], Visible(list));
        list.ScrollTo(10);
        // Five rows show, since the first and the last are cut by the edges: the list has scrolled
        // to between 400 and 450.
        Assert.Equal([8, 9, 10, 11, 12, 19], Visible(list));
    }

    [Fact]
    public void A_list_in_a_dialog_that_only_begins_to_grow_isnt_empty()
    {
        using var stage = Make(out var list, static made => made.trackVisiblity = true);
        // At a scale of zero the rows have no extent on the screen, so visibility must not be
        // judged by that.
        list.Object.Transform.LocalScale = Vector3.Zero;
        list.Set(Items(20));
        stage.Host.Step(2);
        Assert.Equal([0, 1, 2, 3], Visible(list));
    }

    [Fact]
    public void A_list_that_fits_has_a_place_in_numbers()
    {
        using var stage = Make(out var list);
        list.Set(Items(3));
        // Three rows are 150 high and leave nothing to scroll in 200. A division by that range
        // would make no sense, so fixed positions are expected.
        Assert.Equal((0f, 1f), (list.CalculateNormalizedHorizontalPosition(2), list.CalculateNormalizedVerticalPosition(2)));
        list.ScrollTo("2");
        list.ScrollTo("not there");
        Assert.Equal(0, list.contentPanel.AnchoredPosition.Y);
    }

    /// <summary>
    /// Item 15 is in row 5, which ends at 300, so scrolling by 300 - 200 = 100 is enough. Item 2 is
    /// in view already, and item 29 needs the full 300.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(15, 100)]
    [InlineData(29, 300)]
    public void A_grid_scrolls_no_further_than_to_see_the_row_that_an_item_shares(int item, float scrolled)
    {
        using var stage = Make(out var list, static made => made.columns = 3);
        list.Set(Items(30));
        list.ScrollTo(item);
        Assert.Equal(scrolled, list.contentPanel.AnchoredPosition.Y, 2);
    }

    /// <summary>
    /// Two columns need 2 · 150 + 10 = 310, so 300 is too narrow for them. Three need 470, and 520
    /// leaves something over that the columns share.
    /// </summary>
    [Theory]
    [InlineData(300, 1)]
    [InlineData(310, 2)]
    [InlineData(520, 3)]
    public void Rows_that_fill_the_list_share_it_once_there_is_room(float width, int columns)
    {
        using var stage = Make(out var list, static made => (made.itemSize, made.vSpacing, made.fitsColumns, made.leastWidth) = (new Vector2(0, 50), 10, true, 150));
        list.Set(Items(7));
        list.Object.At(Anchor.Center, 0, 0, width, 200);
        stage.Host.Step(2);
        var (last, next) = (list.ItemControllers[columns - 1].Object.Rect, list.ItemControllers[columns].Object.Rect);
        Assert.Equal(width, last.AnchoredPosition.X + last.Rect.Width, 2);
        Assert.Equal((0, -60), (last.AnchoredPosition.Y, next.AnchoredPosition.Y));
    }

    /// <summary>
    /// Two rows in one column reach the limit of 2, taking 220 of 300. Eight items in two columns
    /// are 4 · 50 + 3 · 10 = 230 high, and 253 / 230 = 1.1. A height of 100 can't hold them, so the
    /// width decides: 400 / 310.
    /// </summary>
    [Theory]
    [InlineData(2, 300, 1, 2)]
    [InlineData(8, 253, 2, 1.1f)]
    [InlineData(8, 100, 2, 400 / 310f)]
    public void Rows_grow_as_long_as_all_fit_and_fill_the_width_where_they_have_to_be_scrolled(int count, float height, int columns, float scale)
    {
        using var stage = Make(out var list, static made =>
            (made.itemSize, made.vSpacing, made.fitsColumns, made.leastWidth, made.mostScale) = (new Vector2(0, 50), 10, true, 150, 2));
        list.Set(Items(count));
        list.Object.At(Anchor.Center, 0, 0, 400, height);
        stage.Host.Step(2);
        var last = list.ItemControllers[columns - 1].Object.Rect;
        Assert.Equal(scale, list.scale, 3);
        // Positions already include the scale but the width of a row does not, so only the width
        // is multiplied.
        Assert.Equal(400, last.AnchoredPosition.X + last.Rect.Width * scale, 1);
    }

    /// <summary>
    /// Item 3 begins the second chapter. In one column it comes after three rows of 60; beside the
    /// first chapter it starts at the top, at (320 - 10) / 2 + 10 = 165. Even at 600, where three
    /// columns would fit, there are just two.
    /// </summary>
    [Theory]
    [InlineData(200, 0, -180)]
    [InlineData(320, 165, 0)]
    [InlineData(600, 305, 0)]
    public void The_second_chapter_stands_beside_the_first_once_there_is_room(float width, float left, float top)
    {
        using var stage = Make(out var list, static made => (made.itemSize, made.vSpacing, made.fitsColumns, made.leastWidth, made.trackVisiblity) = (new Vector2(0, 50), 10, true, 150, true));
        list.secondColumn = 3;
        list.Set(Items(5));
        list.Object.At(Anchor.Center, 0, 0, width, 300);
        stage.Host.Step(3);
        Assert.Equal(new Vector2(left, top), list.ItemControllers[3].Object.Rect.AnchoredPosition);
        Assert.All(list.ItemControllers, static row => Assert.True(row.IsVisible));
    }

    /// <summary>
    /// Items 2 to 4 form the second chapter. In one column item 5 follows five rows of 60; with two
    /// columns it stands under the two rows of the first chapter, at -120.
    /// </summary>
    [Theory]
    [InlineData(200, -300)]
    [InlineData(320, -120)]
    public void What_follows_the_second_chapter_goes_on_below_the_first(float width, float top)
    {
        using var stage = Make(out var list, static made => (made.itemSize, made.vSpacing, made.fitsColumns, made.leastWidth) = (new Vector2(0, 50), 10, true, 150));
        (list.secondColumn, list.secondColumnCount) = (2, 3);
        list.Set(Items(7));
        list.Object.At(Anchor.Center, 0, 0, width, 300);
        stage.Host.Step(3);
        Assert.Equal(new Vector2(0, top), list.ItemControllers[5].Object.Rect.AnchoredPosition);
    }

    /// <summary>
    /// A slow movement ends at the nearest item, a fast one goes on in its direction: from 2.3 to
    /// 3, or from 2.7 back to 2, although 3 is nearer. A position beyond the end comes back to the
    /// last item.
    /// </summary>
    [Theory]
    [InlineData(2.3f, -100, 2)]
    [InlineData(2.3f, -200, 3)]
    [InlineData(2.7f, 200, 2)]
    [InlineData(9, 0, 5)]
    public void A_carousel_rests_at_the_nearest_item_or_follows_a_flick(float column, float speed, int target)
    {
        using var stage = MakeCarousel(out var list);
        list.Set(Items(6));
        list.ScrollTo(0);
        var view = list.myScroller ?? throw new InvalidOperationException("no view");
        // Six items have five steps between them, so item n rests at n / 5.
        view.HorizontalPosition = column / 5;
        view.Velocity = new Vector2(speed, 0);
        stage.Host.Step(90);
        Assert.Equal(target / 5f, view.HorizontalPosition, 3);
        Assert.Equal(target, list.GetClosestItemIndexForCurrentPosition());
    }

    /// <summary>
    /// Parts are added up and only whole notches count: three quarters turn nothing, and nine
    /// quarters turn two items.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(-1, 3, 3)]
    // A touchpad tells of a notch in many parts.
    [InlineData(-0.25f, 3, 0)]
    [InlineData(-0.25f, 9, 2)]
    public void Every_whole_notch_of_the_wheel_turns_a_carousel_by_one_item(float part, int parts, int item)
    {
        using var stage = MakeCarousel(out var list);
        list.Set(Items(6));
        // The list is centred in the window, and the wheel reaches it only while the pointer is
        // over it.
        stage.Host.App.Input.Move(new Vector2(360, 640));
        stage.Host.Step(2);
        for (var i = 0; i < parts; i++)
        {
            stage.Host.App.Input.Scroll(part);
            stage.Host.Step();
        }
        stage.Host.Step(90);
        Assert.Equal(item, list.GetClosestItemIndexForCurrentPosition());
    }

    private static Stage Make(out TestList list, Action<TestList>? configure = null)
    {
        // A lambda can't capture an out parameter, so the list is first kept in a local variable.
        TestList? made = null;
        var stage = new Stage(root => made = root.AddList<TestList, string?>("List", added =>
        {
            (added.listItemTemplate, added.itemSize) = (s_row, new Vector2(100, 50));
            // This runs after the defaults, so a test can replace the item size too.
            configure?.Invoke(added);
        }).At(Anchor.Center, 0, 0, 300, 200));
        list = made ?? throw new InvalidOperationException("no list");
        return stage;
    }

    private static Stage MakeCarousel(out TestList list)
    {
        TestList? made = null;
        var stage = new Stage(root => made = root.AddCarousel<TestList, string?>("List", 300, static added =>
            (added.listItemTemplate, added.itemSize) = (s_row, new Vector2(200, 50))).At(Anchor.Center, 0, 0, 300, 200));
        list = made ?? throw new InvalidOperationException("no list");
        return stage;
    }

    private static IEnumerable<string> Items(int count) => Enumerable.Range(0, count).Select(static i => $"{i}");

    private static IEnumerable<int> Visible(TestList list) => list.ItemControllers.Where(static row => row.IsVisible).Select(static row => row.MyIndex);
}
