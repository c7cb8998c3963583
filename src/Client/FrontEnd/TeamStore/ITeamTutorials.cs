using Zendria.Client.FrontEnd.TeamStore.Lineup;

namespace Zendria.Client.FrontEnd.TeamStore;

/// <summary>What the team's screens ask of the tutorial.</summary>
public interface ITeamTutorials
{
    /// <summary>It leads the player now: cameras stay where it puts them.</summary>
    bool Running { get; }

    void StartFormationPanelIntro(TeamEditPanel panel);

    void StartTeamPanelIntro(NuTeamPanel panel);

    void StartPostRenameSuccess(NuTeamPanel panel);

    void StartPostRenameFail(NuTeamPanel panel);

    void StartPostRenameGiveUp(NuTeamPanel panel);
}
