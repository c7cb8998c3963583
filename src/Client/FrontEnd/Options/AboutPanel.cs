namespace Zendria.Client.FrontEnd.Options;

/// <summary>Who and what has made the game. Developers know where to press.</summary>
public sealed class AboutPanel : PushedPanel
{
    private const string cheatSequence = "RRDLUDLU";

    private int sequenceStep;

    public override bool UsesBackground => false;

    private AboutView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data) => sequenceStep = 0;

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
        sequenceStep = press == cheatSequence[sequenceStep] ? sequenceStep + 1 : 0;
        if (sequenceStep < cheatSequence.Length) return;
        EngineLog.Info("Cheat code entered!");
        sequenceStep = 0;
        OnGoToDebug();
    }
}
