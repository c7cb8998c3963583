/*
 * Puts two sound objects into the scene: one for the match's own clips with three sources for
 * them, the other for the stadium with its ground and crowd. Build creates both and hands each to
 * its own Fill, which looks the clips up by name. It has to run before the director boots, since
 * that searches the scene for the stadium's info and otherwise goes on with an empty one. A sound
 * that isn't found stays null in a single field and is left out of a list.
 */
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The sounds of the match, and those of its stadium.</summary>
internal static class SoundsLayout
{
    // From calm to wild.
    private static readonly string[] s_crowdLoops = ["crowd-calm", "crowd-lively", "crowd-roaring"];

    /// <summary>
    /// Match, home side and away side have a source each, so each can be driven apart from the
    /// others, though they share one mixer group.
    /// </summary>
    public static void Build(Scene scene, StadiumLook look, MatchDirector match)
    {
        var root = scene.Add("Sounds");
        match.sounds = root.AddComponent<GameSoundContainer>(Fill);
        match.gameAudioSource = AddSource(root, "SFX");
        match.homeAudioSource = AddSource(root, "SFX");
        match.awayAudioSource = AddSource(root, "SFX");
        scene.Add(StadiumInfo.ObjectName).AddComponent<StadiumInfo>(stadium => Fill(stadium, look));
    }

    private static void Fill(GameSoundContainer sounds)
    {
        (sounds.whistle, sounds.matchOver, sounds.matchNearEnd) = (Clip("whistle-short"), Clip("whistle-end"), Clip("countdown-end"));
        (sounds.kickLow, sounds.kickHigh, sounds.move) = (Clip("kick-low-1"), Clip("kick-high-1"), Clip("move"));
        (sounds.kickMoveSwitch, sounds.playerHover) = (Clip("kick-switch"), Clip("hover"));
        (sounds.submitTurn, sounds.turnStart, sounds.turnNearEnd) = (Clip("turn-submit"), Clip("turn-start"), Clip("countdown"));
        (sounds.replayStart, sounds.powerupEngage, sounds.powerupReady) = (Clip("replay"), Clip("power-used"), Clip("power-ready"));
        (sounds.emoticonSend, sounds.emoticonReceive, sounds.gameChatReceive) = (Clip("message-sent"), Clip("popup"), Clip("message"));
    }

    /// <summary>
    /// The look's ground decides twice: it picks the material and is part of the names of the step
    /// and bounce clips. A ground not listed here counts as concrete, yet its clips are still
    /// looked up under its own name.
    /// </summary>
    private static void Fill(StadiumInfo stadium, StadiumLook look)
    {
        var ground = look.Ground;
        stadium.fieldMaterial = ground switch
        {
            "mud" => StadiumInfo.FieldMaterial.Mud,
            "dirt" => StadiumInfo.FieldMaterial.Dirt,
            "grass" => StadiumInfo.FieldMaterial.Grass,
            _ => StadiumInfo.FieldMaterial.Concrete,
        };
        // Every two rows of stands are one step of crowd, less one: 4 rows give 1, 8 rows would
        // give 3 and are held at 2, and no stands give -1, which is raised to 0.
        stadium.crowdSize = (StadiumInfo.CrowdSize)Math.Clamp(look.StandRows / 2 - 1, 0, 2);
        // The sources keep the order of the names, so a higher index means a wilder crowd.
        stadium.crowdAmbianceSource = [.. s_crowdLoops.Select(name => AddLoop(stadium.Object, name))];
        stadium.crowdCheerSources = [AddSource(stadium.Object, "Ambiance")];
        stadium.groundFootsteps = [.. Clips($"step-{ground}-1", $"step-{ground}-2", $"step-{ground}-3")];
        stadium.groundBallBounce = [.. Clips($"bounce-{ground}")];
        (stadium.crowdReactionLob, stadium.crowdReactionIntercept) = (Clip("crowd-gasp"), Clip("crowd-applause"));
        (stadium.crowdReactionGoalkeeperSave, stadium.crowdReactionGoal) = (Clip("crowd-save"), Clip("crowd-goal"));
        (stadium.crowdReactionWin, stadium.crowdReactionLose) = (Clip("crowd-win"), Clip("crowd-groan"));
    }

    private static AudioSource AddSource(SceneObject owner, string group) =>
        owner.AddComponent<AudioSource>(source => source.Group = group);

    /// <summary>
    /// Every loop runs from the beginning but at volume 0, so nothing is heard until other code
    /// raises it. The loops needn't be started later, only mixed.
    /// </summary>
    private static AudioSource AddLoop(SceneObject owner, string name) => owner.AddComponent<AudioSource>(source =>
    {
        source.Group = "Ambiance";
        source.Clip = Clip(name);
        source.Loop = true;
        source.AutoPlay = true;
        source.Volume = 0;
    });

    /// <summary>
    /// Drops the names without a sound: three names of which one is missing give two clips, and
    /// none found gives an empty list, never one with nulls in it.
    /// </summary>
    private static IEnumerable<AudioClip> Clips(params string[] names) => names.Select(Clip).OfType<AudioClip>();

    private static AudioClip? Clip(string name) => DataWrangler.GetSound("Sounds/" + name);
}
