/*
 * Keeps the player types and power-ups of the rules and finds them by id or tag. A player type's
 * ID is its position in the list, so lookup by id goes straight to the list. A power-up's ID may
 * differ from its position, so it has a map of its own and a separate lookup by ordinal. The Add
 * methods refuse a tag that is taken, while the Replace methods swap the whole set.
 */
namespace Zendria.Core.Model;

// Each list has its maps beside it: whatever changes the one changes the others.
public sealed partial class GameRules
{
    private readonly List<PlayerType> _playerTypes =
    [
        new("Defender", "def01", "DEF", [DefaultMasks.DefenderMovement()], [DefaultMasks.DefenderKick()], false, 0),
        new("Attacker", "atk01", "ATK", [DefaultMasks.AttackerMovement()], [DefaultMasks.AttackerKick()], false, 1),
        new("Goalkeeper", "glk01", "GLK", [DefaultMasks.GoalkeeperMovement()], [DefaultMasks.GoalkeeperKick()], true, 2),
    ];

    /// <summary>
    /// Starts empty although the list does not: the private constructor fills it only when the
    /// built-in types are registered.
    /// </summary>
    private readonly Dictionary<string, PlayerType> _playerTypesByTag = [];
    private readonly List<PowerupDefinition> _powerups = [];
    private readonly Dictionary<int, PowerupDefinition> _powerupsByID = [];
    private readonly Dictionary<string, PowerupDefinition> _powerupsByTag = [];

    /// <summary>
    /// This is the live list. AddPlayerType is the way to add a type, since it also fills the tag
    /// map and sets the ID.
    /// </summary>
    public List<PlayerType> PlayerTypes => _playerTypes;

    public int PowerupCount => _powerups.Count;

    /// <returns>False when there is a type with that tag already.</returns>
    public bool AddPlayerType(PlayerType ptype)
    {
        if (!_playerTypesByTag.TryAdd(ptype.Tag, ptype))
            return false;

        // Must be set before the type is added, while the count still equals its future position:
        // after three types the next gets 3.
        ptype.ID = _playerTypes.Count;
        _playerTypes.Add(ptype);
        return true;
    }

    public PlayerType? GetPlayerType(string tag) => _playerTypesByTag.GetValueOrDefault(tag);

    public PlayerType? GetPlayerType(int id) => _playerTypes.ElementAtOrDefault(id);

    /// <summary>Gives the power-up a free id.</summary>
    /// <returns>False when there is a power-up with that tag already.</returns>
    public bool AddPowerup(PowerupDefinition pup)
    {
        if (HasPowerup(pup.Tag))
            return false;

        // The search starts at the count and only goes up. With ids 0 and 2 in use it starts at 2,
        // finds it taken and settles on 3; the gap at 1 stays.
        pup.ID = _powerups.Count;
        while (_powerupsByID.ContainsKey(pup.ID))
            pup.ID++;

        RegisterPowerup(pup);
        return true;
    }

    public PowerupDefinition GetPowerup(int id)
    {
        // A negative id stands for no power-up, while an unknown id from 0 up is an error.
        if (id < 0)
            return PowerupDefinition.NoPowerup;

        return _powerupsByID.GetValueOrDefault(id)
            ?? throw new KeyNotFoundException($"There's no powerup with ID = {id}");
    }

    public PowerupDefinition GetPowerup(string tag) => _powerupsByTag.GetValueOrDefault(tag)
        ?? throw new KeyNotFoundException($"There's no powerup with tag = \"{tag}\"");

    public PowerupDefinition GetPowerupByOrdinal(int i) =>
        _powerups.ElementAtOrDefault(i) ?? PowerupDefinition.NoPowerup;

    public bool HasPowerup(string tag) => _powerupsByTag.ContainsKey(tag);

    private void ReplacePlayerTypes(IEnumerable<PlayerType> types)
    {
        // The list is emptied before the types are read, so they must not be drawn from this same
        // list. A repeated tag makes the map throw.
        _playerTypes.Clear();
        _playerTypesByTag.Clear();
        foreach (var type in types)
        {
            _playerTypesByTag.Add(type.Tag, type);
            type.ID = _playerTypes.Count;
            _playerTypes.Add(type);
        }
    }

    private void ReplacePowerups(IEnumerable<PowerupDefinition> powerups)
    {
        _powerups.Clear();
        _powerupsByID.Clear();
        _powerupsByTag.Clear();
        foreach (var powerup in powerups)
            RegisterPowerup(powerup);
    }

    private void RegisterPowerup(PowerupDefinition powerup)
    {
        // The ID is kept as it comes. Both maps throw on a duplicate, so the list grows only after
        // the two have accepted the power-up.
        _powerupsByID.Add(powerup.ID, powerup);
        _powerupsByTag.Add(powerup.Tag, powerup);
        _powerups.Add(powerup);
    }

    private void ResolvePowerups()
    {
        foreach (var type in _playerTypes)
            type.ResolvePowerup(this);
    }
}
