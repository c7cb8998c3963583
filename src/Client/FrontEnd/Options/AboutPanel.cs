/*
 * Opens the debug flags once the four hidden buttons of AboutView have been pressed in the right
 * order. The handlers pass a letter to UpdateSequence, which keeps its place in _sequenceStep;
 * PrepareToShow starts it over.
 */
namespace Zendria.Client.FrontEnd.Options;

/// <summary>Who and what has made the game. Developers know where to press.</summary>
public sealed class AboutPanel : PushedPanel
{
    private const string CheatSequence = "RRDLUDLU";

    private int _sequenceStep;

    public override bool UsesBackground => false;

    private AboutView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) => _sequenceStep = 0;

    public void OnCheatUp() => UpdateSequence('U');

    public void OnCheatDown() => UpdateSequence('D');

    public void OnCheatLeft() => UpdateSequence('L');

    public void OnCheatRight() => UpdateSequence('R');

    public static void OnGoToDebug() => UIManager.PushPanel("debug-flags");

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        View.Up.Clicked += OnCheatUp;
        View.Down.Clicked += OnCheatDown;
        View.Left.Clicked += OnCheatLeft;
        View.Right.Clicked += OnCheatRight;
    }

    private void UpdateSequence(char press)
    {
        // A wrong press drops all progress. The step is back at 0 before the next press even after
        // a full sequence, so the index stays inside the string.
        _sequenceStep = press == CheatSequence[_sequenceStep] ? _sequenceStep + 1 : 0;
        if (_sequenceStep < CheatSequence.Length) return;
        EngineLog.Info("Cheat code entered!");
        _sequenceStep = 0;
        OnGoToDebug();
    }
}
