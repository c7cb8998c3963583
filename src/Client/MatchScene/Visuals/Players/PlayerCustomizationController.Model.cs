/*
 * Turns a player's customization into a visible body. ReloadModel runs the steps in a fixed order:
 * it picks the kit set, parses the stored customization, settles the model's path, builds and
 * dresses the body, and last asks for the kit. The steps hand on their results through
 * _myCustomization and _bodyPath, so a later step depends on the earlier ones. Most failures are
 * only logged, and the build goes on with the path it has.
 */
using Zendria.Client.Customization;
using Zendria.Client.Figures;
using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerCustomizationController
{
    /// <summary>
    /// Used until TakeBody finds a model of the player's own, so BuildBody has a path even when the
    /// customization fails.
    /// </summary>
    private string _bodyPath = LayerPicture.Folder + "player-bodies/BrisomoTelo";

    /// <summary>Kits are painted at this many times 256 pixels. A view from near also gets the finer model.</summary>
    public int textureSizeMultiplier { get; set; } = 1;

    /// <summary>Builds the body anew from the player's customization, and asks for its kit.</summary>
    public void ReloadModel()
    {
        if (pod.PlayerInstance is not { } player) return;
        var set = ChooseKitSet(player);
        myRoot?.Transform.LocalScale = new Vector3(2);
        EngineLog.Info("Starting player model loading...");
        // Must come before ChooseBody, which reads the parsed customization from the base player.
        ParseCustomization(player);
        ChooseBody(player.BasePlayer, set);
        BuildBody(player);
        // The kit comes last because it is laid on the renderer that BuildBody has just found.
        if (_myCustomization != null) PrepareTexture(set);
        else ready = true; // Nobody paints a kit for this one, and the match must not wait for it.
    }

    /// <summary>What the customization chooses for a slot in a set, or else in all sets.</summary>
    public ResourceNode? getResourceFor(string tag, string set)
    {
        if (CustomizationManager.Instance == null || _myCustomization is not { } look) return null;
        // A slot filled for the very set wins over the one under "static", which serves every set.
        return (look.getSlotData(tag, set) ?? look.getSlotData(tag, "static"))?.ChosenNode;
    }

    public string? getFirstSetFor(string tag)
    {
        if (CustomizationManager.Instance == null || _myCustomization is not { } look) return null;
        // Null means that there is no customization to ask; an empty string means that there is
        // one, but the slot has no sets.
        return look.getSlotSets(tag) is [var first, ..] ? first : "";
    }

    private string ChooseKitSet(PlayerInstance player)
    {
        // Team 0 plays at home. A keeper takes the goalkeeper set of his side, so the keeper of
        // team 1 gets awayGoalkeeperSet.
        var match = pod.Match ?? throw new InvalidOperationException("A body needs a match.");
        var home = player.MatchTeamID == 0;
        if (player.Goalkeeper) return home ? match.homeGoalkeeperSet : match.awayGoalkeeperSet;
        return home ? match.homePlayersSet : match.awayPlayersSet;
    }

    private static void ParseCustomization(PlayerInstance player)
    {
        var basePlayer = player.BasePlayer;
        // A customization that is already there is kept, so building the body again doesn't parse
        // it again.
        if (CustomizationManager.Instance == null || basePlayer.Customization != null) return;
        try
        {
            if (basePlayer.ParseCustomizations()) return;
        }
        catch (CustomizationException)
        {
            // Nothing was stored.
        }

        // Reached both when parsing returns false and when it throws a CustomizationException;
        // other exceptions pass through to the caller.
        EngineLog.Error($"Player customizations couldn't be parsed for '{basePlayer.Name}' [{player.MatchCode}]");
    }

    private void ChooseBody(TeamPlayer player, string set)
    {
        if (player.Customization == null) EngineLog.Warning("Player doesn't have customization data!");
        if (CustomizationManager.Instance is not { } manager) EngineLog.Error("Customization manager isn't initialized!");
        else if (player.Customization == null) return;
        else if (manager.PlayerCustomizationScheme == null) EngineLog.Error("No player customization scheme!");
        else TakeBody(player.Customization, set);
    }

    private void TakeBody(CustomizationInstance look, string set)
    {
        // Set before the lookup, since getResourceFor reads this field and not the parameter.
        _myCustomization = look;
        if (getResourceFor("player-body", set) is not { } node)
        {
            EngineLog.Error("Can't find player body");
            return;
        }

        var path = $"{LayerPicture.Folder}{node.SwitchableType}/{node.Tag}";
        // The path is taken over only once its model is known to load; otherwise the earlier one
        // stays and BuildBody still has something to build.
        if (DataWrangler.GetModel(path) != null) _bodyPath = path;
        else EngineLog.Error($"Couldn't load BODY model from path '{path}'");
    }

    private void BuildBody(PlayerInstance player)
    {
        _bodyInstance?.Destroy();
        // At multiplier 1 the wardrobe is asked for the small body and small clothes; any other
        // value asks for the finer ones.
        var small = textureSizeMultiplier == 1;
        var body = _bodyInstance = FigureWardrobe.Shared.GetBody(_bodyPath, small).Instantiate(myRoot ?? Object);
        body.Transform.LocalScale = new Vector3(playerModelScale);
        // The kit's own part, before the hair joins the others.
        _bodySkinnedRenderer = body.FindDeepChildRegex("(.*Telo.*|.*Body.*)")?.GetComponent<SkinnedMeshRenderer>()
            ?? body.GetComponentInChildren<SkinnedMeshRenderer>();
        FigureWardrobe.Shared.Dress(body, FigureLook.Of(player.BasePlayer), small);
        // Collected after dressing, so that rim, light and visibility also reach the parts that
        // were put on. SetLight knows a new body by this list being another object.
        _bodyMeshRenderers = body.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true);
        body.AddComponent<PlayerAnimationListener>(listener => (listener.pmgr, listener.cust) = (pod, this));
        animator = body.GetComponent<Animator>();
        animator?.Controller = player.Goalkeeper ? AnimatorControllers.Goalkeeper : AnimatorControllers.FieldPlayer;
        animator?.SetBool(s_goalkeeper, player.IsGoalkeeper);
        (_lastRunning, _isShown) = (false, true);
    }
}
