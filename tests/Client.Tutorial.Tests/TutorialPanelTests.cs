/*
 * Places the tutorial's message bubble, arrow, ring and nudge on a bare stage and measures where
 * they end up. The tests build the runner with TutorialLayout.Add in the stage's callback and then
 * call the panel directly instead of playing a sequence. Some values are in pixels and some in
 * canvas units, and the scale factor leads from one to the other.
 */
using Zendria.Client.Tutorial;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Tutorial.Tests;

public sealed class TutorialPanelTests
{
    [Theory]
    [InlineData(0.5f)]
    [InlineData(2)]
    public void The_bubble_keeps_inside_the_screen_and_off_the_target_and_its_arrow_reaches_it(float scale)
    {
        TutorialRunner? runner = null;
        using var stage = new Stage(root => runner = TutorialLayout.Add(root));
        // The canvas stays 720 by 1280 units while the window is 360 by 640 or 1440 by 2560
        // pixels, so the limits below hold for both.
        stage.Host.Resize((int)(720 * scale), (int)(1280 * scale));
        stage.Step(0.1f);
        var panel = runner!.MessagePanel;
        panel.setMessage("A few words.");
        panel.setAllowNext(false);
        panel.Object.SetActive(true);
        foreach (var place in (Vector2[])[new(0.2f, 0.2f), new(0.8f, 0.2f), new(0.2f, 0.8f), new(0.8f, 0.8f), new(0, 0), new(1, 1), new(0.5f, 0.5f)])
        {
            var target = place * stage.Host.App.Graphics.Size;
            panel.completePointTo(target, true, true);
            var (bubble, half) = (panel.panelTransform, new Vector2(360, 640));
            var (middle, size) = (new Vector2(bubble.LocalPosition.X, bubble.LocalPosition.Y), bubble.Rect.Size);
            // The middle may come no nearer to a side than 0.6 of the bubble's width, which leaves
            // a tenth of the width as margin; upwards and downwards 0.7 leaves a fifth of the
            // height.
            Assert.InRange(Math.Abs(middle.X), 0, half.X - 0.6f * size.X + 0.01f);
            Assert.InRange(Math.Abs(middle.Y), 0, half.Y - 0.7f * size.Y + 0.01f);
            // The target is in pixels and is brought to canvas units around the middle: at scale 2
            // and place 0.8, 2048 / 2 - 640 = 384. The bubble must lie wholly above or below that
            // height.
            Assert.True(Math.Abs(middle.Y - (target.Y / scale - half.Y)) > size.Y / 2, $"The target at {place} is covered.");
            var tip = panel.arrowTransform.ToWorld(new Vector3(0, panel.arrowTransform.Rect.Max.Y, 0));
            Assert.Equal(0, Vector2.Distance(target, new(tip.X, tip.Y)), 0.5f);
        }
    }

    [Fact]
    public void In_a_wide_window_the_bubble_makes_way_for_others_but_never_onto_its_target()
    {
        TutorialRunner? runner = null;
        using var stage = new Stage(root => runner = TutorialLayout.Add(root));
        stage.Host.Resize(1600, 900);
        stage.Step(0.1f);
        var panel = runner!.MessagePanel;
        panel.setAllowNext(false);
        panel.Object.SetActive(true);
        foreach (var place in (Vector2[])[new(0.5f, 0.5f), new(0.1f, 0.9f), new(0.9f, 0.1f), new(0.08f, 0.06f), new(0.92f, 0.94f)])
        {
            panel.setMessage("A few words.");
            // Placed first without bystanders to learn where the bubble goes by itself. The
            // bystander is then put in its very middle, so the second call has to move it.
            runner.sequence = null;
            var target = place * new Vector2(1600, 900);
            panel.completePointTo(target, true, true);
            var bystander = new Rect(panel.panelTransform.WorldArea.Center, Vector2.One);
            runner.sequence = new() { Bystanders = () => [bystander] };
            panel.completePointTo(target, true, true);
            foreach (var part in (Rect[])[new(target, Vector2.One), bystander])
                Assert.False(panel.panelTransform.WorldArea.Overlaps(part), $"With the target at {place}, {part} is covered.");
            // On its way out it leaps nowhere.
            bystander = panel.panelTransform.WorldArea;
            // The lambda has captured the variable, so Bystanders now gives the bubble's own area.
            // A bubble in sight would have to give way; one that has started hiding keeps its
            // place.
            panel.OnStartedHiding();
            panel.completePointTo(target, true, true);
            Assert.Equal(bystander, panel.panelTransform.WorldArea);
        }
    }

    [Fact]
    public void What_has_no_size_yet_moves_no_message()
    {
        TutorialRunner? runner = null;
        using var stage = new Stage(root => runner = TutorialLayout.Add(root));
        stage.Host.Resize(1600, 900);
        stage.Step(0.1f);
        var (panel, middle) = (runner!.MessagePanel, new Vector2(800, 450));
        // A centred bubble covers this point in the middle of the window, but a rectangle without
        // size must not push it aside.
        runner.sequence = new() { Spare = () => [new Rect(middle, Vector2.Zero)] };
        panel.setMessage("A few words.");
        panel.center();
        Assert.Equal(middle, panel.panelTransform.WorldArea.Center);
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1280, 720)]
    public void An_arrow_to_a_button_crosses_no_text_and_a_ring_takes_its_place(int width, int height)
    {
        TutorialRunner? runner = null;
        Label? text = null;
        using var stage = new Stage(root =>
        {
            text = root.AddLabel("Text", "", Theme.Texts.Title);
            runner = TutorialLayout.Add(root);
        });
        stage.Host.Resize(width, height);
        stage.Step(0.1f);
        var (panel, canvas) = (runner!.MessagePanel, runner.myCanvas);
        panel.setAllowNext(false);
        panel.Object.SetActive(true);
        // As wide as the screen, with its text just below it.
        var button = new Vector2(canvas.Size.X - 30, 100);
        text!.Centered(Anchor.Top, 0, -180, canvas.Size.X, 80);
        foreach (var words in (string[])["", string.Concat(Enumerable.Repeat("Words upon words. ", 9))])
        {
            text!.Text = words;
            panel.setMessage("Press this!");
            // The button's middle is 60 units below the top, so it spans 10 to 110 and the text
            // begins below it. Empty words leave nothing for an arrow to cross; 162 characters do,
            // and then the ring has to serve alone.
            panel.completePointTo(new Vector2(width / 2f, height - 60 * canvas.ScaleFactor), true, words.Length == 0, TargetMark.Around(button));
            Assert.Equal(words.Length == 0, panel.imgArrow.Enabled);
            Assert.True(panel.imgRing.Enabled);
            var ring = panel.imgRing.Object.Rect.WorldArea;
            Assert.True(ring.Min.X > 0 && ring.Max.X < width, $"The ring leaves the screen: {ring}");
        }
    }

    [Theory]
    [InlineData(0, 300)]
    [InlineData(0, -300)]
    [InlineData(500, 300)]
    [InlineData(0, 120)]
    [InlineData(-500, -600)]
    public void The_answer_to_a_vain_press_leaves_message_and_target_in_sight(float height, float aim)
    {
        TutorialRunner? runner = null;
        using var stage = new Stage(root => runner = TutorialLayout.Add(root));
        stage.Step(0.1f);
        // Both rectangles are in canvas units around the middle. With a height of 0 and an aim of
        // 120 the message ends at 80 and the target starts at 100, so just 20 units lie between
        // them.
        var (nudge, message, target) = (runner!.MessagePanel.Nudge, new Rect(-200, height - 80, 400, 160), new Rect(-270, aim - 20, 60, 40));
        runner.MessagePanel.Object.SetActive(true);
        nudge.Answer("TUT_GENERIC_FIRST", message.Center, target, message);
        // Where it is read, on its way, and where it ends.
        foreach (var seconds in (float[])[0.5f, 0.7f, 0.2f])
        {
            stage.Step(seconds);
            var (place, size) = (nudge.Object.Rect.LocalPosition, nudge.Object.Rect.Rect.Size * nudge.Transform.LocalScale.X);
            var area = new Rect(new Vector2(place.X, place.Y) - size / 2, size);
            Assert.False(message.Overlaps(area) || target.Overlaps(area), $"{area}");
            // The area shared with the canvas equals the answer's own, so no part of it sticks
            // out.
            Assert.Equal(area.Size.X * area.Size.Y, area.FindCommonArea(new Rect(-nudge.Canvas.Size / 2, nudge.Canvas.Size)), 1f);
        }
    }
}
