/*
 * Holds the match's clips in slots that may be null. It plays nothing itself: users such as
 * GameTimeController hand a clip to an audio source.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The clips that a match plays.</summary>
public sealed class GameSoundContainer : Component
{
    public AudioClip? whistle { get; set; }

    public AudioClip? kickLow { get; set; }

    public AudioClip? kickHigh { get; set; }

    public AudioClip? move { get; set; }

    public AudioClip? kickMoveSwitch { get; set; }

    public AudioClip? submitTurn { get; set; }

    public AudioClip? turnStart { get; set; }

    public AudioClip? replayStart { get; set; }

    public AudioClip? playerHover { get; set; }

    public AudioClip? powerupEngage { get; set; }

    public AudioClip? powerupReady { get; set; }

    public AudioClip? emoticonSend { get; set; }

    public AudioClip? emoticonReceive { get; set; }

    public AudioClip? gameChatReceive { get; set; }

    public AudioClip? turnNearEnd { get; set; }

    /// <summary>
    /// GameTimeController plays it once as the clock comes to 30 seconds during TurnStaging, not at
    /// the end itself.
    /// </summary>
    public AudioClip? matchNearEnd { get; set; }

    public AudioClip? matchOver { get; set; }
}
