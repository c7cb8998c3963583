/*
 * Takes the user through renaming his team, and lets the tutorial follow each outcome.
 * OnRenameTeam asks for a name, OnNameChosen sorts out what was typed, Rename checks it and sends
 * it off, and OnRenameAnswer keeps it or puts the old one back. The session's team bears the new
 * name before the server has answered, so the old name travels along through the dialog and the
 * callbacks. A refused or unsaved name stays in _refusedName and is offered at the next try.
 */
using Zendria.Client.Backend;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Team;

// A team is renamed once in its life. Whoever comes here for the first time is guided on, whatever comes of it.
public sealed partial class NuTeamPanel
{
    /// <summary>Accounts that were renamed before may choose again.</summary>
    private static readonly DateTime s_firstRename = new(2018, 1, 1);

    /// <summary>What was typed and couldn't be taken, for the next try.</summary>
    private string? _refusedName;

    /// <summary>
    /// False without an account, and also when the change time is exactly the start of 2018: only a
    /// later one counts.
    /// </summary>
    internal static bool IsRenamed => Session.MyAccount is { } account && account.TeamNameChangeTime.Ticks > s_firstRename.Ticks;

    public void OnRenameTeam()
    {
        // Refresh hides just the pencil, and the name can still be pressed, so this must be asked
        // at each press.
        if (IsRenamed)
        {
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get("TEAM_RENAME_ALREADY_RENAMED"));
            if (!StaticData.introMode) return;
            EngineLog.Warning("Team was somehow already renamed during tutorial... stopping the tutorial.");
            StaticData.introMode = false;
            return;
        }
        // The current name comes back as forwardedData and is what a failure restores, even when
        // the box offers a refused name instead.
        var name = _myTeam?.Name ?? "";
        UIManager.DialogMgr.ShowInputBox(
            LocMan.Get("TEAM_RENAME_PROMPT"), LocMan.Get("TEAM_RENAME_BUTTON"), _refusedName ?? name, OnNameChosen, forwardedData: name);
    }

    private void OnNameChosen(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result != DialogManager.DialogResult.OK)
        {
            Guide(GameplayTutorials.PostRenameGiveUp);
            return;
        }
        var (name, before) = (((string?)resultData ?? "").Trim(), (string?)forwardedData ?? "");
        // Blanks around the name don't count: "Reds " typed for "Reds" changes nothing, and is
        // treated like giving up.
        if (name.Length > 0 && name != Session.TeamManager.Team.Name)
        {
            Rename(name, before);
            return;
        }
        EngineLog.Info($"INTRO MODE = {StaticData.introMode}");
        Guide(GameplayTutorials.PostRenameGiveUp);
    }

    private void Rename(string name, string before)
    {
        var team = Session.TeamManager.Team;
        try
        {
            // The name is checked alone first, then the whole team with the name in place. A fault
            // in either ends in the same catch, which restores the old name.
            Session.ServerRules.ValidateTeamName(name);
            team.Name = name;
            Session.ServerRules.ValidateTeam(team);
        }
        catch (ValidationException fault)
        {
            (team.Name, _refusedName) = (before, name);
            EngineLog.Info($"The team's name was refused: {fault.Message}");
            UIManager.DialogMgr.ShowMessageBox(DescribeNames(), LocMan.Get("DLG_OK"), OnRefusalRead);
            return;
        }
        Session.PushTeamUpdates(UIManager.DialogMgr.AwaitReply(
            LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"), response => OnRenameAnswer(response, name, before)));
    }

    // A newcomer's guide leads him back to the name, the first time.
    private void OnRefusalRead(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        // This comes before the question whether a tutorial runs: if one does, it leads back to
        // the name, and the input box mustn't open over it.
        Guide(GameplayTutorials.TeamPanelIntro);
        if (result == DialogManager.DialogResult.OK && UIManager.instance is not { tutorialRunner.Running: true }) OnRenameTeam();
    }

    private static string DescribeNames()
    {
        var (shortest, longest) = Session.ServerRules.TeamNameLengths;
        return $"{LocMan.Get("TEAM_INVALID_NAME")}\n{LocMan.Format("TEAM_NAME_RULES", shortest, longest)}";
    }

    private void OnRenameAnswer(VorizaRequest.Response response, string name, string before)
    {
        // Without an answer it may have happened already: the old name would be refused, and all later changes with it.
        var stays = response.success || Session.HasUnsavedTeam;
        Session.TeamManager.Team.Name = stays ? name : before;
        if (stays)
        {
            // Makes IsRenamed true, so it must be set before Refresh, which then hides the pencil.
            Need(Session.MyAccount).TeamNameChangeTime = CoreClock.UtcNow;
            Refresh();
            Guide(GameplayTutorials.PostRenameSuccess);
            return;
        }
        _refusedName = name;
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("TEAM_ERROR_SAVING_CHANGES"));
        Guide(GameplayTutorials.PostRenameFail);
    }

    /// <summary>
    /// The sequence is written only in intro mode and with a UIManager there; otherwise the
    /// delegate isn't even called.
    /// </summary>
    private void Guide(Func<NuTeamPanel, TutorialRunner.TutorialSequence> write)
    {
        if (StaticData.introMode) UIManager.instance?.tutorialRunner.Play(write(this));
    }
}
