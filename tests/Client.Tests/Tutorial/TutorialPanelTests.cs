/*
 * Lets the tutorial bubble point at seven places, corners and middle included, in a window of half
 * and of double the design size. The bubble has to stay inside and clear of the target, while the
 * tip of its arrow meets it. The panel is measured in design units from the middle of the screen,
 * the target in pixels from a corner.
 */
using Zendria.Client.Tests.Ui;
using Zendria.Client.Tutorial;

namespace Zendria.Client.Tests.Tutorial;

public sealed class TutorialPanelTests
{
    [Theory]
    [InlineData(0.5f)]
    [InlineData(2)]
    public void The_bubble_keeps_inside_the_screen_and_off_the_target_and_its_arrow_reaches_it(float scale)
    {
        TutorialRunner? runner = null;
        using var stage = new Stage(root => runner = TutorialLayout.Add(root));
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
            // Half the bubble would be 0.5 of its width, so 0.6 leaves a tenth as margin. Upright,
            // 0.7 leaves a fifth of the height.
            Assert.InRange(Math.Abs(middle.X), 0, half.X - 0.6f * size.X + 0.01f);
            Assert.InRange(Math.Abs(middle.Y), 0, half.Y - 0.7f * size.Y + 0.01f);
            // Brings the target into the bubble's units: at scale 2 and place 0.2, y is 512
            // pixels, and 512 / 2 - 640 = -384.
            Assert.True(Math.Abs(middle.Y - (target.Y / scale - half.Y)) > size.Y / 2, $"The target at {place} is covered.");
            var tip = panel.arrowTransform.ToWorld(new Vector3(0, panel.arrowTransform.Rect.Max.Y, 0));
            Assert.Equal(0, Vector2.Distance(target, new(tip.X, tip.Y)), 0.5f);
        }
    }
}
