/*
 * Fills one tile of the strip from its list item and answers a click on it. pullData sends a squad
 * player to ShowPlayer and a collected card to ShowCard; both set realPlayer and inLineup and
 * finish with ShowProgress, which decides upgradeable for the pulse in OnFrame. A click hands the
 * player to teamPanel for selection, or opens the store offer that belongs to the card.
 */
using System.Globalization;
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>A tile of the line-up strip: a squad player, or collected cards of a kind that is still missing.</summary>
public sealed partial class LineupItemController : QovListItem<LineupItem>
{
    private static readonly Color s_onPitch = new(0, 0.5019608f, 0), s_onBench = new(0, 0.28235295f, 0.8392157f), s_cards = new(0.4f, 0.4f, 0.4f);

    /// <summary>The editor that the strip belongs to.</summary>
    public TeamEditPanel? teamPanel { get; set; }

    /// <summary>The tile shows a squad player.</summary>
    public bool realPlayer { get; private set; }

    /// <summary>He stands on the pitch.</summary>
    public bool inLineup { get; private set; }

    private static IUserSession Session => Need(IUserSession.Current);

    public void OnClick()
    {
        if (MyItem.teamPlayer is { } player) teamPanel?.SetSelection(player);
        else if (MyItem.stickerItem is { } card) ShowOffer(card.Item);
    }

    protected override void pullData()
    {
        if (MyItem.teamPlayer is { } player) ShowPlayer(player);
        else if (MyItem.stickerItem is { } card) ShowCard(card);
        // A selection on the pitch has a sound of its own.
        button.playsAudio = !inLineup;
    }

    private void ShowPlayer(TeamPlayer player)
    {
        realPlayer = true;
        // Worked out only while data is pulled, so a tile keeps its old colours until the next
        // pull.
        inLineup = Session.TeamManager.DefaultFormation.IsPlayerInFormation(player);
        ShowKind(player.Type, player.Name);
        imgPortrait.Color = inLineup ? Color.White : new Color(0.6f, 0.6f, 0.6f);
        imgPortrait.ShowHead(player);
        gradientBackground.Color = inLineup ? s_onPitch : s_onBench;
        ShowLevel(1);
        ShowProgress(null, 0);
    }

    private void ShowCard(VorizaUserItem card)
    {
        (realPlayer, inLineup) = (false, false);
        if (Session.ServerRules.GetPlayerType(card.Item.Meta("tag") ?? "") is { } kind) ShowKind(kind, LocMan.Translate(card.Item.Name));
        // Who he is remains a secret.
        imgPortrait.Color = Color.Black;
        imgPortrait.ShowHead(card.Item.Meta("player-body"));
        gradientBackground.Color = s_cards;
        ShowLevel(0);
        // Without an offer the whole chain after FindOffer yields null, and Items is not read.
        ShowProgress(CardProgress.FindNeed(CardProgress.FindOffer(card.Item, Session)?.Items[0].Item), card.Count);
    }

    private void ShowKind(PlayerType kind, string name)
    {
        powerupPanel.SetActive(kind.Powerup.IsPowerup);
        // The panel is hidden for types without a power-up, so an icon left from an earlier item
        // stays out of sight.
        if (kind.Powerup.IsPowerup) powerupIcon.Sprite = PowerupIcons.Get(kind.Powerup);
        (lblType.Text, lblName.Text) = (LocMan.Get("PLAYER_SYM_" + kind.SymbolicName), name);
        typeBackground.Color = PlayerTypeColors.OfTag(kind.Tag);
    }

    private void ShowLevel(int level) => progressionLevel.Sprite = levelBadges.ElementAtOrDefault(Math.Clamp(level, 0, levelBadges.Count - 1));

    private static void ShowOffer(VorizaItem card)
    {
        // A card can be collected although the market has no offer for it; then the log gets its
        // ID and the user a message.
        if (CardProgress.FindOffer(card, Session) is { } offer)
        {
            StoreItemPanelController.Open(offer);
            return;
        }
        EngineLog.Warning($"Couldn't find a player item with ID = '{card.Meta("original-id")}' in market");
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("LINEUP_UNAVAILABLE_TO_PURCHASE"));
    }

    private void ShowProgress(int? need, int owned)
    {
        progressionSlider.Object.SetActive(need is not null);
        // A comparison with null is false, so tiles without a need end up not upgradeable. This
        // stands before the return so that a reused tile loses its old flag.
        upgradeable = need <= owned;
        if (need is not { } count) return;
        progressionSlider.SetWithoutNotify(0, count, owned);
        // The count stops at the need and a plus stands for the surplus: 7 of 10 reads "7/10", 12
        // of 10 reads "10/10+".
        progressionText.Text = string.Create(CultureInfo.InvariantCulture, $"{Math.Min(owned, count)}/{count}{(owned > count ? "+" : "")}");
        // OnFrame takes over while upgradeable is set, swinging green between 0.75 and 1;
        // otherwise this colour stays.
        progressionFill.Color = upgradeable ? new Color(0, 1, 0) : new Color(0, 0.75f, 0);
    }
}
