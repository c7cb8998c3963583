/*
 * Sends coins from a source icon to a target icon and watches the transfer frame by frame. Each
 * test calls Make, which builds the stage and fills the three fields, and then Start; the transfer
 * then advances only as the stage is stepped. Its Enabled flag marks the run, and the target icon
 * stays off for as long. FlightCount looks at the flyers after each frame, because one flyer can
 * make several flights.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Tests.Ui.Effects;

public sealed class CoinTests
{
    private Image _source = null!;
    private Image _dest = null!;
    private DezozTransfer _transfer = null!;

    [Theory]
    [InlineData(20, 1)]
    [InlineData(45, 1)]
    [InlineData(20, 5)]
    public void The_budget_is_the_number_of_flights(int budget, float timeScale)
    {
        using var stage = Make();
        Start(budget);
        _transfer.timeScale = timeScale;
        var (coins, flares, seconds) = (new FlightCount(_transfer.coinContainer), new FlightCount(_transfer.flareContainer), 0f);
        for (; _transfer.Enabled; seconds += 1 / 60f)
        {
            Assert.False(_dest.Enabled);
            stage.Host.Step();
            coins.Look();
            flares.Look();
        }
        Assert.Equal((budget, budget), (coins.Flights, flares.Flights));
        // The limits are in the transfer's own time. At a time scale of 5, a run of 0.36 to 0.9
        // seconds of frames passes, hence the product.
        Assert.InRange(seconds * timeScale, 1.8f, 4.5f);
        Assert.True(_dest.Enabled);
        Assert.False(_transfer.destImposter.ActiveSelf);
    }

    [Fact]
    public void The_run_is_heard_until_the_finish_and_wanders()
    {
        using var stage = Make();
        var (run, finish) = (_transfer.sndRun!, _transfer.sndFinish!);
        Start(20, pan: 0.8f);
        stage.Host.Step();
        Assert.True(run.IsPlaying);
        stage.Step(1.2f);
        Assert.Equal(0.8f, run.Pan, 2);
        stage.Host.StepUntil(() => finish.IsPlaying);
        Assert.Equal((false, 0.8f), (run.IsPlaying, finish.Pan));
        stage.Host.StepUntil(() => !_transfer.Enabled);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-3)]
    public void Nothing_to_send_ends_at_once(int budget)
    {
        using var stage = Make();
        Start(budget);
        Assert.Equal((false, true), (_transfer.Enabled, _dest.Enabled));
        // The second half repeats the check in the middle of a run, where the target is hidden and
        // has to come back at once.
        Start(20);
        stage.Step(0.5f);
        Start(budget);
        Assert.Equal((false, true), (_transfer.Enabled, _dest.Enabled));
    }

    private void Start(int budget, float pan = 0) =>
        _transfer.StartTransfer(_source.Object.Rect, _dest.Object.Rect, _dest, budget, 2, 1, true, pan);

    private Stage Make()
    {
        var stage = new Stage(root =>
        {
            _source = root.AddIcon(IconSet.Coin).At(Anchor.BottomLeft, 100, 100, 60, 60);
            _dest = root.AddIcon(IconSet.Coin).At(Anchor.TopRight, -100, -100, 90, 90);
            _transfer = root.AddCoinTransfer("Coins");
        });
        // Twenty seconds of samples outlast a run of at most 4.5 seconds, so a sound that stops
        // was stopped by the transfer and did not just reach its end.
        var clip = new AudioClip("test", new short[AudioClip.Rate * 20]);
        (_transfer.sndRun!.Clip, _transfer.sndFinish!.Clip) = (clip, clip);
        return stage;
    }

    /// <summary>Counts how often something appears, or begins again at the source.</summary>
    private sealed class FlightCount(SceneObject container)
    {
        private readonly float[] _way = new float[container.Children.Count];

        public int Flights { get; private set; }

        public void Look()
        {
            for (var i = 0; i < _way.Length; i++)
            {
                var flyer = container.Children[i];
                // Zero stands for a hidden flyer; the added 1 keeps a visible one at height 0
                // apart from it.
                var way = flyer.GetComponent<Graphic>() is { Enabled: true } ? 1 + flyer.Transform.Position.Y : 0;
                // Flights lead upwards, so a deep fall means a new start: from 900 to 100 counts,
                // from 900 to 850 does not.
                if (way > 0 && (_way[i] == 0 || way < _way[i] - 500)) Flights++;
                _way[i] = way;
            }
        }
    }
}
