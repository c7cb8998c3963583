/*
 * Shows one match of the live list and passes a tap on it to the panel. pullData takes the item
 * into _matchInProgress, fills the two sides of the card and picks the stadium's picture; OnClick
 * later reports that same match. The item may be null, and then both sides are shown as absent.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Customization;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Home.LiveMatches;

/// <summary>A match that others play right now: a tap asks whether to watch.</summary>
public sealed class MatchStadiumController : QovListItem<MatchInProgress?>
{
    private MatchInProgress? _matchInProgress;

    /// <summary>In the order of the stadiums' numbers.</summary>
    public IReadOnlyList<string> icons { get; set; } = [.. StadiumLook.All.Select(look => look.Tag)];

    public RawImage stadiumIcon => Card.Picture;

    /// <summary>Hears of taps.</summary>
    public PlayPanel? parentPanel { get; set; }

    /// <summary>
    /// Built on first use and then kept; the tap handler goes in with it.
    /// </summary>
    private MatchCard Card => field ??= new(Object, OnClick, nameWidth: 280);

    public void OnClick()
    {
        if (parentPanel is not null && _matchInProgress is { } match) PlayPanel.NotifyMIPClick(match);
    }

    protected override void pullData()
    {
        _matchInProgress = MyItem;
        Show(Card.Home, _matchInProgress?.homePlayer, _matchInProgress?.homeTeamScore, _matchInProgress?.homeTeamCust);
        Show(Card.Away, _matchInProgress?.awayPlayer, _matchInProgress?.awayTeamScore, _matchInProgress?.awayTeamCust);
        // Stadium numbers begin at 1 and icons at 0, so number 3 takes icons[2]. The clamp keeps a
        // number outside the range on the first or last picture.
        if (_matchInProgress?.stadiumInfo is { } stadium)
            stadiumIcon.Texture = DataWrangler.GetTexture("DataFiles/arena-icons/" + icons[Math.Clamp(ReadNumber(stadium) - 1, 0, icons.Count - 1)]);
    }

    /// <summary>
    /// Without a player the crest and its shadow are hidden and a dash stands for the score, so
    /// CrestData needs no value.
    /// </summary>
    private static void Show(MatchCard.Team side, SimpleUser? player, int? score, CustomizationInstance? crest)
    {
        side.Crest.Object.SetActive(player is not null);
        side.Shadow.Enabled = player is not null;
        (side.Score.Text, side.Name.Text) = player is null ? ("-", LocMan.Translate("(none)")) : ($"{score}", player.Username);
        if (player is not null) side.Crest.CrestData = crest;
    }

    /// <summary>The stadium's look begins with it. 1 for one that can't be read.</summary>
    private static int ReadNumber(JObject stadium)
    {
        // The customization data is parsed as JSON of its own. If chosenSwitchable of its first
        // entry is "3-blue", the piece before the dash gives 3. A missing value becomes an empty
        // piece, which TryParse refuses. An exception, such as that for an empty array, is logged
        // and also ends in 1, so one unreadable match doesn't keep its row from being filled.
        try
        {
            var look = JsonText.ParseArray($"{stadium["customizationData"]}")[0]["chosenSwitchable"]?.ToString() ?? "";
            var piece = look.Split('-')[0];
            if (int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            {
                EngineLog.Info($"Parsed stadium ID = {number}");
                return number;
            }
            EngineLog.Info($"Couldn't parse stadium ID '{piece}'");
        }
        catch (Exception failure)
        {
            EngineLog.Error($"{failure.Message}\n{failure.StackTrace}");
        }
        return 1;
    }
}
