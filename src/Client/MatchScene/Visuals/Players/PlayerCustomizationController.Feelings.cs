using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Visuals.Players;

// Each takes a number from 0 to 100 that its caller draws, so that both users of a match see the same.
public sealed partial class PlayerCustomizationController
{
    private static readonly int
        s_idleTrigger = Animator.ParameterId("Idle Trigger"), s_idleAnim = Animator.ParameterId("Idle Anim"),
        s_happyTrigger = Animator.ParameterId("Happy Trigger"), s_happyAnim = Animator.ParameterId("Happy Anim"),
        s_sadTrigger = Animator.ParameterId("Sad Trigger"), s_sadAnim = Animator.ParameterId("Sad Anim");

    private readonly List<Texture> _preparedFaces = [];

    // Until the animator starts anew.
    private (int Trigger, int Anim, int Variant)? _mood;
    private bool _isMoodLate;

    /// <summary>The camera shows nobody but him: his joy knows no slow motion.</summary>
    public bool IsStar { get; set; }

    /// <summary>Other eyes or another mouth, or his own.</summary>
    public void ShowFace(string? eyes, string? mouth)
    {
        if (_bodyInstance is { } body && FindLook(eyes, mouth) is { } look) FigureWardrobe.Shared.PutOnFace(body, look);
    }

    /// <summary>So that <see cref="ShowFace"/> takes no time.</summary>
    public void PrepareFace(string? eyes, string? mouth)
    {
        if (FindLook(eyes, mouth) is { } look) _preparedFaces.Add(FigureWardrobe.Shared.GetFace(look));
    }

    private FigureLook? FindLook(string? eyes, string? mouth)
    {
        if (pod.BasePlayer is not { } player) return null;
        var look = FigureLook.Of(player);
        return look with { Eyes = eyes ?? look.Eyes, Mouth = mouth ?? look.Mouth };
    }

    /// <summary>Something to do for a player who has to wait.</summary>
    public void PlayGag(int r) => React(s_idleTrigger, s_idleAnim, r > 80 ? 0 : r <= 20 ? 7 : 8 - (r - 1) / 10);

    public void PlayHappy(int r) => Feel(s_happyTrigger, s_happyAnim, (r + pod.MatchPlayerID) % 2);

    public void PlaySad(int r) => Feel(s_sadTrigger, s_sadAnim, (r + pod.MatchPlayerID) % 3);

    private void Feel(int trigger, int anim, int variant)
    {
        (_mood, _isMoodLate) = ((trigger, anim, variant), true);
        // Nobody celebrates in mid-air.
        if (pod is { TimelineAnimating: true, PenaltyKeeping: null, Save: null } or { TimelineAnimating: false }) React(trigger, anim, variant);
    }

    /// <summary>Whoever was still running or kicking when the goal fell shows his mood once he stands.</summary>
    private void ShowLateMood(Animator body)
    {
        if (!_isMoodLate || _mood is not { } mood || _lastRunning || body.State?.Name is not ("Idle" or "Defend")) return;
        _isMoodLate = false;
        React(mood.Trigger, mood.Anim, mood.Variant);
    }

    private void React(int trigger, int anim, int variant)
    {
        animator?.SetInteger(anim, variant);
        animator?.SetTrigger(trigger);
    }
}
