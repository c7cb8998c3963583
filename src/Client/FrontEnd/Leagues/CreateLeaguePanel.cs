using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>The form for a league of one's own. It keeps what was entered, also while another screen is shown.</summary>
public sealed partial class CreateLeaguePanel : PushedPanel
{
    public const int PLAYERS_MIN = 5;
    public const int PLAYERS_MAX = 50;
    public const int FEE_MIN = 100;
    public const int FEE_MAX = 5000;

    private const int ShortestName = 5, ShortestPasscode = 3;

    private const float ReadingTime = 0.7f;

    /// <summary>What the form says, as it is sent.</summary>
    private readonly VorizaPrivateLeague _myLeague = new();

    /// <summary>When the price has changed.</summary>
    private float _priceTime;

    private CreateLeagueView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    private static DialogManager Dialogs => UIManager.DialogMgr;

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        View.PlayerRange.Text = LocMan.Format("LEAGUE_FORM_PLAYERS", PLAYERS_MIN, PLAYERS_MAX);
        View.FeeRange.Text = LocMan.Format("LEAGUE_FORM_FEE", FEE_MIN, FEE_MAX);
        OnDistributionChange();
    }

    public void OnPasswordToggle() => View.ShowPasscode(View.NeedsPasscode.IsOn);

    public void OnCreate()
    {
        OnDistributionChange();
        if (!View.Create.Interactable) return;
        // The press itself may have ended the typing. Nobody pays what he hasn't read.
        if (App.Clock.RealTime - _priceTime < ReadingTime)
        {
            View.PriceTag.Poke();
            return;
        }
        if (FindMistake() is { } mistake)
        {
            Dialogs.ShowMessageBox(mistake);
            return;
        }
        Session.CreateLeague(_myLeague, Dialogs.AwaitReply(LocMan.Get("LEAGUE_FORM_CREATING"), CreateHandler));
    }

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnBack;
        View.Create.Clicked += OnCreate;
        View.NeedsPasscode.ValueChanged += _ => OnPasswordToggle();
        View.RegistrationUnit.Clicked += OnRegistrationUnitChange;
        View.PlayUnit.Clicked += OnPlayUnitChange;
        View.Cut.ValueChanged += _ => OnDistributionChange();
        View.Registration.valueChanged += OnDistributionChange;
        View.Play.valueChanged += OnDistributionChange;
        // Not while they are typed: the 1 of a 12 would become a 5.
        View.PlayerCount.EditEnded += (_, _) => OnDistributionChange();
        View.EntryFee.EditEnded += (_, _) => OnDistributionChange();
        OnPasswordToggle();
    }

    private string? FindMistake() =>
        Session.PrivateLeagues.MyLeagues.Count >= LeaguesPanel.LEAGUES_MAX ? LocMan.Format("LEAGUE_FORM_TOO_MANY", LeaguesPanel.LEAGUES_MAX)
        : _myLeague.LeagueName.Length < ShortestName ? LocMan.Format("LEAGUE_FORM_NEEDS_NAME", ShortestName)
        : View.NeedsPasscode.IsOn && _myLeague.RegistrationToken.Length < ShortestPasscode ? LocMan.Format("LEAGUE_FORM_NEEDS_PASSCODE", ShortestPasscode)
        : null;

    private void CreateHandler(VorizaRequest.Response response)
    {
        Dialogs.ShowMessageBox(response.success ? LocMan.Get("LEAGUE_FORM_CREATED") : ErrorText.Explain(LocMan.Get("LEAGUE_FORM_ERROR"), response.message));
        // Whoever didn't wait for the answer is somewhere else by now.
        if (response.success && Object.ActiveInHierarchy) UIManager.PopPanel();
    }
}
