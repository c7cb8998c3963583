/*
 * Shows one TeamPlayer as a list item. The list's item arrives as MyItem, pullData copies it into
 * a PlayerCardFace that is built at first use, and a click explains the player's power-up.
 */
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>A squad player in a list: his face, name, kind and power-up.</summary>
public sealed class PlayerPortraitController : QovListItem<TeamPlayer>
{
    public static Template Template { get; } = new("Portrait", static root => root.AddComponent<PlayerPortraitController>());

    public static Vector2 Size { get; } = new(124, 194);

    private PlayerCardFace Face => field ??= new(Object.AddPanel("Card", PlayerCardFace.Frame).Object);

    /// <summary>
    /// MyItem is read at the click and not here, so the explanation fits whoever is shown by then.
    /// </summary>
    protected override void OnCreated() => Object.AddArea().Clicked += () => PlayerInfoController.Explain(MyItem.Type.Powerup);

    protected override void pullData()
    {
        var type = MyItem.Type;
        Face.Powerup.SetActive(type.Powerup.IsPowerup);
        // Without a power-up the icon keeps its old sprite, unseen, because its group is hidden.
        if (type.Powerup.IsPowerup) Face.PowerupIcon.Sprite = PowerupIcons.Get(type.Powerup);
        (Face.Type.Text, Face.Name.Text) = (LocMan.Get("PLAYER_SYM_" + type.SymbolicName), MyItem.Name);
        Face.Portrait.ShowHead(MyItem);
        Face.TypeBand.Color = PlayerTypeColors.OfTag(type.Tag);
    }
}
