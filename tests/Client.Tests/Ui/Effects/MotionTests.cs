/*
 * Pins the small motion components to positions, angles, sizes and colours at chosen moments. Add
 * puts each component on a child element of its own, so several can run on one stage without
 * touching each other. A test sets the component up, steps the stage by seconds and compares the
 * result with a value that follows from the component's speed or curve.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Tests.Ui.Effects;

public sealed class MotionTests
{
    /// <summary>
    /// The angles fit 10·sin(2π·t/5): a full sway takes five seconds and begins in the middle, so a
    /// quarter of it, 1.25 seconds, reaches rotationTo.
    /// </summary>
    [Theory]
    [InlineData(1.25f, 10)]
    [InlineData(2.5f, 0)]
    [InlineData(3.75f, -10)]
    public void An_object_sways(float seconds, float angle)
    {
        using var stage = new Stage();
        Add<SwayRunner>(stage, static sway => (sway.rotationFrom, sway.rotationTo) = (new Vector3(0, -10, 0), new Vector3(0, 10, 0)));
        stage.Step(seconds);
        Assert.Equal(angle, stage.Root.Children[0].Transform.LocalAngles.Y, 0.3f);
    }

    [Fact]
    public void A_raised_element_drops_into_the_place_that_its_list_gave_it()
    {
        using var stage = new Stage();
        var dropper = Add<Dropper>(stage, static made => made.initialOffset = 40);
        // The place is set after the component was added but before the first frame, as a list
        // would do it. The offset has to be added to this place: 100 + 40 = 140.
        dropper.Object.Rect.AnchoredPosition = new Vector2(7, 100);
        stage.Host.Step();
        Assert.Equal(140, Y());
        dropper.Drop();
        stage.Step(0.25f);
        Assert.Equal(125.9f, Y(), 0.1f);
        stage.Step(0.3f);
        Assert.Equal((100, false), (Y(), dropper.Enabled));
        // A second drop without a lift in between must not raise the element again.
        dropper.Drop();
        stage.Host.Step();
        Assert.Equal(100, Y());
        dropper.Lift();
        Assert.Equal(140, Y());

        float Y() => dropper.Object.Rect.AnchoredPosition.Y;
    }

    [Fact]
    public void A_hint_slides_out_once_and_hides()
    {
        using var stage = new Stage();
        var bouncer = Add<SecurityBouncer>(stage, static made => made.slideCurve = new Curve((0, 0), (0.5f, 1), (1, 0)));
        bouncer.Object.SetActive(false);
        bouncer.Bounce();
        stage.Step(0.5f);
        // This call falls into a running slide and must not restart it. If it did, the hint would
        // be near its peak 0.55 seconds later instead of hidden.
        bouncer.Bounce();
        Assert.Equal(100, bouncer.Object.Rect.AnchoredPosition.Y, 0.5f);
        stage.Step(0.55f);
        Assert.Equal((false, Vector2.Zero), (bouncer.Object.ActiveSelf, bouncer.Object.Rect.AnchoredPosition));
    }

    [Fact]
    public void A_label_pulses_once_or_for_ever_and_its_image_does_not()
    {
        using var stage = new Stage();
        var label = stage.Root.AddLabel("Label", "Go", Theme.Texts.Body);
        // Label and image share one object, so the test can tell which of them the pulser fades.
        var image = label.Object.AddComponent<Image>();
        var pulser = label.Object.AddComponent<AlphaPulser>(static made => (made.speed, made.minAlpha) = (1, 0.2f));
        stage.Step(0.5f);
        Assert.Equal(0.2f, label.Color.A, 0.02f);
        pulser.SinglePulse();
        stage.Step(1.1f);
        Assert.Equal((0.2f, false), (MathF.Round(label.Color.A, 2), pulser.Enabled));
        pulser.Animating = false;
        Assert.Equal((0f, 1f), (label.Color.A, image.Color.A));
    }

    [Fact]
    public void Sizes_pulse_and_elements_turn()
    {
        using var stage = new Stage();
        // The size follows 1 + 0.2·sin(speed·t). With a speed of 2π it peaks at 0.25 seconds and
        // is smallest at 0.75.
        var pulser = Add<ScalePulser>(stage, static made => made.speed = MathF.Tau);
        var spinner = Add<RectSpinner>(stage, static made => made.speed = MathF.PI / 2);
        var turner = Add<Rotate>(stage);
        Add<DisableOnStart>(stage);
        stage.Step(0.25f);
        Assert.Equal(1.2f, pulser.Transform.LocalScale.Y, 3);
        stage.Step(0.5f);
        Assert.Equal(0.8f, pulser.Transform.LocalScale.Y, 3);
        // A quarter turn per second makes 67.5 degrees clockwise in 0.75 seconds. The remainder
        // brings an angle such as 292.5 back to -67.5.
        Assert.Equal(-67.5f, MathF.IEEERemainder(spinner.Transform.LocalAngles.Z, 360), 0.1f);
        Assert.Equal(75, turner.Transform.LocalAngles.Y, 0.1f);
        Assert.False(stage.Root.Children[^1].ActiveSelf);
    }

    private static T Add<T>(Stage stage, Action<T>? configure = null) where T : Component, new() =>
        stage.Root.AddChild("Element").AddComponent(configure);
}
