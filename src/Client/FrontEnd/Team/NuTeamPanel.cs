using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>The own team: what it is called, where it stands, and the way to everything that can be changed about it.</summary>
public sealed partial class NuTeamPanel : ManagedPanel
{
    private UserTeam? _myTeam;
    private TeamFormation? _myFormation;

    /// <summary>The editor that opens once the catalogue is there, and the box that says so.</summary>
    private (string Editor, TeamPlayer? Player, int Box)? _waitsFor;

    /// <summary>A press on it renames the team.</summary>
    public Label lblTeamName => View.Name;

    public Button btnEditCrest => View.EditCrest;

    public Button btnEditFormation => View.EditFormation;

    public Button btnEditKit => View.EditKit;

    /// <summary>The one beside the name.</summary>
    public Component SmallCrest => View.Crest;

    /// <summary>The card with the name and the small crest, in pixels.</summary>
    public Rect Club => Need(SmallCrest.Object.Parent).Rect.WorldArea;

    /// <summary>Those on the photograph, in pixels.</summary>
    public IEnumerable<Rect> Faces => View.Faces;

    /// <summary>The buttons that change the team, in pixels.</summary>
    public IEnumerable<Rect> Editors => new[] { btnEditCrest, btnEditKit, btnEditFormation }.Select(static button => button.Object.Rect.WorldArea);

    private NuTeamView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        TakeTeam();
        Refresh();
        if (!Session.Store.StoreLoaded) Session.GetAllMarketItems(OnCatalogueAnswer);
    }

    public override void PrepareToHide()
    {
        _waitsFor = null;
        // Whoever leaves has found his team, named or not: he isn't welcomed and led here again.
        StaticData.introMode = false;
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type == MasterClient.ClientEventType.StoreLoaded) StopWaiting(isLoaded: true);
        if (args.type != MasterClient.ClientEventType.TeamReload) return false;
        TakeTeam();
        Refresh();
        return false;
    }

    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("play");
        return true;
    }

    public void OnClose() => HandleBack();

    public void OnManageTeam() => Open("edit-team");

    /// <summary>The line-up opens with his card.</summary>
    public void OnPlayer(int place) => Open("edit-team", _myFormation?.GetPlayerPosition(place)?.Player);

    public void OnDesignKit() => Open("edit-kit");

    public void OnEditCrest() => Open("edit-crest");

    public static void OnViewDivisions() => UIManager.PushPanel("divisions");

    protected override void InternalAwake()
    {
        View.Rename.Clicked += OnRenameTeam;
        View.EditFormation.Clicked += OnManageTeam;
        View.EditKit.Clicked += OnDesignKit;
        View.EditCrest.Clicked += OnEditCrest;
        View.CrestArea.Clicked += OnEditCrest;
        View.PlayerChosen += OnPlayer;
        View.Divisions.Clicked += OnViewDivisions;
    }

    private void TakeTeam() => (_myTeam, _myFormation) = (Session.TeamManager.Team, Session.TeamManager.DefaultFormation);

    private void Refresh()
    {
        if (_myTeam is not { } team) return;
        View.ShowTeam(team, _myFormation);
        View.Pencil.SetActive(!IsRenamed);
        View.ShowDivision(Session.MyDivision);
        var inventory = Session.Inventory;
        View.NewKit.SetActive(inventory.AnyNewJerseyShirts || inventory.AnyNewJerseyShorts || inventory.AnyNewJerseySocks || inventory.AnyNewJerseyCleats);
        View.NewCrest.SetActive(inventory.AnyNewCrestForegrounds || inventory.AnyNewCrestBackgrounds);
        View.NewPlayer.SetActive(inventory.AnyNewPlayers);
    }

    /// <summary>The editors show what the store has, so its catalogue must be there first.</summary>
    private void Open(string editor, TeamPlayer? player = null)
    {
        if (Session.IsStoreReady)
        {
            Enter(editor, player);
            return;
        }
        _waitsFor = (editor, player, UIManager.DialogMgr.ShowSpinnerBox(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS")));
        Session.GetAllMarketItems(OnCatalogueAnswer);
        // Another screen's request may be on its way, and its answer tells nobody here that it got lost.
        StartRoutine(LostAnswer.AskUntil(() => _waitsFor is null, () => Session.GetAllMarketItems(OnCatalogueAnswer)));
    }

    private static void Enter(string editor, TeamPlayer? player) =>
        UIManager.SwitchToPanel(editor, player is null ? null : new Dictionary<string, object?> { [TeamEditPanel.KEY_Player] = player });

    // Of two requests at once only the first is answered, whichever it was.
    private void OnCatalogueAnswer(VorizaRequest.Response response) => StopWaiting(response.success);

    private void StopWaiting(bool isLoaded)
    {
        if (_waitsFor is not var (editor, player, box)) return;
        _waitsFor = null;
        UIManager.DialogMgr.CancelDialog(box);
        if (isLoaded) Enter(editor, player);
        else UIManager.DialogMgr.ShowMessageBox(LocMan.Get("ERROR_RETRIEVING_ITEMS"));
    }
}
