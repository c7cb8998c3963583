/*
 * Carries the form's entries over into _myLeague and works out the price of opening the league.
 * OnDistributionChange reads and corrects the numbers, shows the shares, fills the record and
 * prices it, in that order. OnCreate runs it once more before sending, so the record agrees with
 * the form.
 */
using System.Globalization;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Leagues;

// Every change of the form ends here.
public sealed partial class CreateLeaguePanel
{
    public void OnDistributionChange()
    {
        var cut = View.Cut.Value;
        // Third place gets the rest, so that rounding loses nothing: a cut of 10 gives 54, 22 and
        // 14.
        float first = MathF.Round((100 - cut) * 0.6f), second = MathF.Round((100 - cut) * 0.25f);
        float[] shares = [cut, first, second, MathF.Round(100 - cut - first - second)];
        var players = ReadNumber(View.PlayerCount, _myLeague.MaxPlayers, PLAYERS_MIN, PLAYERS_MAX);
        var fee = ReadNumber(View.EntryFee, (int)VorizaMoneyValue.GetCoinCount(_myLeague.ParticipationFee), FEE_MIN, FEE_MAX);
        View.ShowShares(shares, players, fee);
        WriteRecord(shares, players, fee);
        // Must follow WriteRecord, as the price is worked out from the record.
        var price = LeaguePrice.CalculateLeaguePrice(_myLeague);
        ShowPrice($"{price:#,##0}");
        View.Create.Interactable = Session.Wallet.Has(price, 0);
    }

    private void ShowPrice(string price)
    {
        // An unchanged price keeps its time. Otherwise the call from OnCreate would start the
        // reading time anew at each press, and no league could be created.
        if (View.Price.Text == price) return;
        (View.Price.Text, _priceTime) = (price, App.Clock.RealTime);
    }

    /// <summary>The field ends up with the number that counts.</summary>
    private static int ReadNumber(InputField field, int before, int min, int max)
    {
        // Text that is no number falls back to the value before; 70 players become 50.
        var number = Math.Clamp(int.TryParse(field.Text, out var typed) ? typed : before, min, max);
        field.SetWithoutNotify(number.ToString(CultureInfo.InvariantCulture));
        return number;
    }

    private void WriteRecord(float[] shares, int players, int fee)
    {
        var (registration, play) = (GetTimeSpan(_regUnit, View.Registration.Value), GetTimeSpan(_playUnit, View.Play.Value));
        (_myLeague.LeagueName, _myLeague.Description) = (View.Name.Text, View.Description.Text);
        // A passcode typed earlier doesn't count once the toggle is off.
        _myLeague.RegistrationToken = View.NeedsPasscode.IsOn ? View.Passcode.Text : "";
        (_myLeague.MaxPlayers, _myLeague.ParticipationFee) = (players, [VorizaMoneyValue.MakeCoins(fee)]);
        _myLeague.RegistrationAvailableFrom = CoreClock.UtcNow;
        _myLeague.OpenedFrom = CoreClock.UtcNow + registration;
        (_myLeague.RegistrationDurationMs, _myLeague.LeagueDurationMs) = ((long)registration.TotalMilliseconds, (long)play.TotalMilliseconds);
        (_myLeague.OrganizerProfitPercentage, _myLeague.FirstPlaceRewardsPercentage) = (shares[0], shares[1]);
        (_myLeague.SecondPlaceRewardsPercentage, _myLeague.ThirdPlaceRewardsPercentage) = (shares[2], shares[3]);
    }
}
