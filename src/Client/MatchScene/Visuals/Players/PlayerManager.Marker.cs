/*
 * Keeps the rings at a player's feet in step with his state. UpdateMarker is the centre: it finds
 * the marker once, then sets colours, spin, textures and visibility from powerup, selection,
 * possession, camera and side. It compares with the values it stored last time, so pulses and
 * changes of spin happen only at a change. Setters elsewhere in the class call it when something
 * it shows has changed.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Effects;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerManager
{
    private const float PowerupSpin = 15;
    private const float Pulse = 0.3f;

    private PlayerMarker? _foundMarker;
    /// <summary>
    /// Possession as the last UpdateMarker saw it; a difference from the present one sets off a
    /// pulse.
    /// </summary>
    private bool _lastPossession;
    private bool _poweredMarker;

    public IReadOnlyList<PlayerMarker> markerTypes { get; set; } = [];

    /// <summary>For a player whose type asks for a marker that there isn't.</summary>
    public PlayerMarker defaultMarker { get => Need(field); set; }

    public PlayerMarker powerupMarker { get => Need(field); set; }

    public SceneObject auraObject { get => Need(field); set; }

    public SceneObject auraGlow { get => Need(field); set; }

    public TeamDisc teamDisc { get => Need(field); set; }

    public SceneObject selectionMarker { get => Need(field); set; }

    public RingRotator selectionRotator { get => Need(field); set; }

    // Only the cameras that the match is played from show it.
    private bool ShowsMarker =>
        _lastCamera is MatchDirector.CameraMode.Main or MatchDirector.CameraMode.Penalty && !HidesMarker;

    /// <summary>
    /// Looked up at first use and kept, so auraObject must be set before anything asks for its ring
    /// or renderer.
    /// </summary>
    private RingRotator AuraRing => field ??= Need(auraObject.GetComponent<RingRotator>());

    private MeshRenderer AuraRenderer => field ??= Need(auraObject.GetComponent<MeshRenderer>());

    private MeshRenderer GlowRenderer => field ??= Need(auraGlow.GetComponent<MeshRenderer>());

    /// <summary>
    /// Adds to the move instead of setting it, so an outward and an inward pulse in quick
    /// succession cancel out: 0.3 - 0.3 = 0.
    /// </summary>
    public void PulseAuraOutward() => AuraRing.scaleMove += Pulse;

    public void PulseAuraInward() => AuraRing.scaleMove -= Pulse;

    /// <summary>Brings the marker in line with everything that it tells. Also works before the first frame.</summary>
    public void UpdateMarker()
    {
        // Comes before the spin is set, because the first search puts the ring's speed to 0 and
        // would stop a powerup's spin.
        var marker = _foundMarker ??= FindMarker();
        var powered = CurrentPowerupActive;
        // During a powerup the colours belong to ShowPower and must not be overwritten.
        if (!powered) UpdateColors();
        // Needs the old _poweredMarker, so the field is updated only afterwards.
        if (powered != _poweredMarker) AuraRing.speed = powered ? PowerupSpin : 0;
        _poweredMarker = powered;
        // A powerup shows the aura from every camera, even where markers are otherwise hidden.
        var shown = ShowsMarker || powered;
        ShowMarker(powered ? powerupMarker : marker, shown, powered);
        selectionMarker.SetActive(shown && Selected);
        ShowTeam();
        // Everything below is for a change of possession only: gaining the ball pulses outward,
        // losing it inward.
        if (CurrentBallPossession == _lastPossession) return;
        _lastPossession = !_lastPossession;
        if (_lastPossession) PulseAuraOutward();
        else PulseAuraInward();
    }

    public void UpdateFromPrefs()
    {
        UpdateMarker();
        custController?.SetModelScale(GamePrefs.playerScale);
        var anchor = nameDisplay.Transform;
        // The name rises with the model: a scale of 1.2 puts it at 1.2 * 1.7 = 2.04.
        anchor.LocalPosition = anchor.LocalPosition with { Y = GamePrefs.playerScale * 1.7f };
        anchor.LocalScale = new Vector3(GamePrefs.playerLabelScale * (App.Platform.IsPhone ? 1 : 0.5f));
    }

    private PlayerMarker FindMarker()
    {
        // Team 0 has its ring turned by half a circle against the other team's. Without a player
        // instance the side isn't known, and the rotation is left as it is.
        if (PlayerInstance != null) AuraRing.SetRotation(MatchTeamID == 0 ? 180 : 0);
        AuraRing.speed = 0;
        auraGlow.SetActive(true);
        // A view without a base player asks for "circle". A name that no marker bears ends at the
        // default.
        var name = BasePlayer?.Type.Marker ?? "circle";
        return markerTypes.FirstOrDefault(marker => marker.name == name) ?? defaultMarker;
    }

    private void UpdateColors()
    {
        var own = IsSeenAsOwn;
        // IsSeenAsOwn and not the team number decides the colours: a white aura for one's own, a
        // half-transparent black one for the opponent.
        AuraRenderer.Material.Color = own ? Color.White : new Color(0, 0, 0, 0.5f);
        GlowRenderer.Material.Color = own ? new Color(0.5f, 1, 1, 0.8f) : new Color(1, 0.2f, 0.2f, 0.8f);
        hoverColor = own ? GamePrefs.myHoverColor : GamePrefs.opponentHoverColor;
        selectionColor = own ? Color.White : GamePrefs.opponentHoverColor;
    }

    // Teams have colours only in a match.
    private void ShowTeam()
    {
        var scene = MatchDirector.Instance;
        // The disc is switched off without a match director, which is also the source of its ring
        // colours.
        teamDisc.Object.SetActive(ShowsMarker && scene != null);
        if (scene != null) teamDisc.Show(scene.RingOf(MatchTeamID), IsSeenAsOwn);
    }

    private void ShowMarker(PlayerMarker marker, bool shown, bool powered)
    {
        // One's own players have a texture of their own while the turn is being staged and not yet
        // submitted.
        var waits = _lastState == MatchState.TurnStaging && !_lastSubmitted && IsSeenAsOwn;
        // Selection and powerup come before waiting, so a selected player shows the filled texture
        // even while orders are awaited.
        AuraRenderer.Material.MainTexture =
            Selected || powered ? marker.filledTexture : waits ? marker.ownTexture : marker.normalTexture;
        GlowRenderer.Material.MainTexture = marker.glowTexture;
        AuraRenderer.Enabled = shown;
        // The glow tells of the ball, or of a powerup whichever camera is used.
        GlowRenderer.Enabled = powered || ShowsMarker && CurrentBallPossession;
    }
}
