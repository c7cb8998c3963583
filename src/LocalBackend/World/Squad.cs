namespace Zendria.LocalBackend.World;

/// <summary>A new team, and who of it plays.</summary>
public sealed record Squad(UserTeam Team, TeamFormation Formation)
{
    public string TeamText => Team.SerializeToJSON().ToString(Newtonsoft.Json.Formatting.None);

    public string FormationText => Formation.SerializeToJSON().ToString(Newtonsoft.Json.Formatting.None);

    public string Look => Team.Customization!.ToCompactText();
}
