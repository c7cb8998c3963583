/*
 * Creates player views and enters them in the tables through which the rest of the class finds
 * them. SpawnTeam starts afresh and calls SpawnPlayer for each place of the wanted sides;
 * SpawnPlayer alone adds one view to the tables that exist. Both first run init and EnsureTables,
 * which also sets the match in which the views look up their players.
 */
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerWrangler
{
    /// <summary>A player's view, with a <see cref="PlayerManager"/> that has its body.</summary>
    public Template playerObjectTemplate { get; set; } = PlayerLayout.View;

    /// <summary>A flat tree with a <see cref="PlayerNameLabelController"/>.</summary>
    public Template playerNameTemplate { get; set; } = PlayerNameLabelController.Template;

    public void init()
    {
        // Runs once, whether OnCreated or a spawn comes first. A selection manager that is already
        // set or on the same object is kept.
        if (_initialized) return;
        _initialized = true;
        selectionManager ??= Object.GetComponent<PlayerSelectionManager>() ?? Object.AddComponent<PlayerSelectionManager>();
    }

    /// <summary>Makes the views of whole sides, in new tables.</summary>
    /// <param name="nameContainer">A flat tree, or none for players without labels.</param>
    /// <param name="textureQuality">Kits have this many times 256 pixels.</param>
    public void SpawnTeam(
        MatchSnapshot match, SceneObject objectContainer, SceneObject? nameContainer, bool doHome, bool doAway,
        Camera? mainCamera, int textureQuality)
    {
        init();
        // With length zero, the next EnsureTables has to make new tables.
        allMgrs = [];
        for (var team = 0; team < 2; team++)
        {
            if (!(team == 0 ? doHome : doAway)) continue;
            for (var i = 0; i < match.Rules.PlayerCount; i++)
                SpawnPlayer(match, objectContainer, nameContainer, new MatchCode(team, i), mainCamera, textureQuality);
        }

        // Needed when neither side was wanted, since no SpawnPlayer has then made the tables.
        EnsureTables(match);
        selectionManager?.managers = teamMgrs;
    }

    /// <summary>Makes one player's view beside those that there are.</summary>
    public void SpawnPlayer(
        MatchSnapshot match, SceneObject objectContainer, SceneObject? nameContainer, MatchCode matchCode,
        Camera? mainCamera, int textureQuality)
    {
        init();
        EnsureTables(match);
        // The match code and wrangler must be set before PlayerInstance is read, because it looks
        // the player up through both.
        var view = playerObjectTemplate.Instantiate<PlayerManager>(objectContainer);
        (view.MatchCode, view.wrangler) = (matchCode, this);
        view.custController?.textureSizeMultiplier = textureQuality;
        if (view.PlayerInstance is { } player) view.Transform.LocalPosition = new PitchGrid(match.Rules).ToWorld(player.Position);
        view.Transform.Rotation = Quaternion.Identity;
        view.ResetToDefaultRotation();
        teamMgrs[matchCode.T][matchCode.P] = view;
        // Home comes first: with six players a side, away player 2 is at 2 + 1 * 6 = 8.
        allMgrs[matchCode.P + matchCode.T * match.Rules.PlayerCount] = view;
        nameMgrs[matchCode.T][matchCode.P] = view.nameController =
            nameContainer == null ? null : AddLabel(nameContainer, view, mainCamera);
    }

    private PlayerNameLabelController AddLabel(SceneObject container, PlayerManager view, Camera? camera)
    {
        GamePrefs.CheckSettings();
        var label = playerNameTemplate.Instantiate<PlayerNameLabelController>(container);
        label.Object.SetActive(true);
        // Without a camera the label keeps the one it has.
        label.myCamera = camera ?? label.myCamera;
        label.Player = view;
        return label;
    }

    private void EnsureTables(MatchSnapshot match)
    {
        (this.match, rules) = (match, match.Rules);
        var count = match.Rules.PlayerCount;
        // Tables that are long enough stay with their entries, so single spawns add up. Otherwise
        // all three are replaced together, and earlier views are no longer found in them.
        if (allMgrs.Length >= 2 * count) return;
        allMgrs = new PlayerManager?[2 * count];
        teamMgrs = [new PlayerManager[count], new PlayerManager[count]];
        nameMgrs = [new PlayerNameLabelController?[count], new PlayerNameLabelController?[count]];
    }
}
