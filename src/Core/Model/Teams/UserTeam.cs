using Zendria.Core.Customization;

namespace Zendria.Core.Model;

/// <summary>A manager's squad. A player's <see cref="TeamPlayer.TeamID"/> is his place in the list.</summary>
public sealed partial class UserTeam : CustomizableGameEntity
{
    private readonly List<TeamPlayer> _players = [];

    public UserTeam(GameRules? rules, string name)
        : base(CustomizationManager.SchemeType.Team)
    {
        Rules = rules;
        Name = name;
    }

    public UserTeam(GameRules? rules, JObject json)
        : this(rules, "") => DeserializeFromJSON(json);

    public UserTeam(GameRules? rules, ByteBuffer bb)
        : this(rules, "") => DeserializeFromBinary(bb);

    public string Name { get; set; }

    /// <summary>The account whose team it is, where that is known. It isn't stored with the team.</summary>
    public string? Owner { get; set; }

    public GameRules? Rules { get; }

    public bool Valid { get; set; }

    public int PlayerCount => _players.Count;

    public IReadOnlyList<TeamPlayer> Players => _players;

    public TeamPlayer? GetPlayer(int id) => id >= 0 && id < _players.Count ? _players[id] : null;

    /// <returns>Whether the player is in the team now. The team itself may still be incomplete.</returns>
    public bool AddPlayer(TeamPlayer player)
    {
        if (Rules is null || _players.Count >= Rules.TeamMaxSize)
            return false;

        player.setTeamID(_players.Count);
        player.setTeam(this);
        _players.Add(player);
        Valid = _players.Count >= Rules.PlayerCount && PassesValidation(Rules);
        return true;
    }

    public bool RemovePlayer(TeamPlayer? player)
    {
        if (player is null || Rules is null || !_players.Remove(player))
            return false;

        for (var i = 0; i < _players.Count; i++)
            _players[i].setTeamID(i);

        Valid = PassesValidation(Rules);
        return true;
    }

    public bool IsSquadNumberTaken(int n) => _players.Exists(player => player.SquadNumber == n);

    public bool IsNameTaken(string name) => _players.Exists(player => player.Name == name);

    private bool PassesValidation(GameRules rules)
    {
        try
        {
            rules.ValidateTeam(this);
            return true;
        }
        catch (ValidationException)
        {
            return false;
        }
    }
}
