/*
 * Writes and reads the match state as JSON, split into a "static" object for what the match is
 * played with and a "dynamic" one for how it stands. Reading takes the static part first, makes
 * players if there are none, then applies the dynamic part to them. Optional keys are left out
 * when they don't apply, and the reader resets the matching fields, so nothing lingers from an
 * earlier state. Failure shows itself in two ways: some faults return false, others throw a
 * DeserializationException, and fields read before the fault keep their new values.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    public override void DeserializeFromJSON(JObject node) => DeserializeCompleteStateFromJSON(node);

    public override JObject SerializeToJSON() => SerializeCompleteStateToJSON(true, true, false);

    public JObject SerializeCompleteStateToJSON(bool includeHomeActions, bool includeAwayActions, bool includeRules) =>
        new()
        {
            ["static"] = SerializeStaticDataToJSON(includeRules),
            ["dynamic"] = SerializeDynamicDataToJSON(includeHomeActions, includeAwayActions),
        };

    public JObject SerializeStaticDataToJSON(bool includeRules)
    {
        var json = new JObject();
        if (includeRules)
            json["rules"] = Rules.SerializeToJSON();

        json["home-players-set"] = homePlayersSet;
        json["home-goalkeeper-set"] = homeGoalkeeperSet;
        json["away-players-set"] = awayPlayersSet;
        json["away-goalkeeper-set"] = awayGoalkeeperSet;
        if (CurrentStadium is not null)
            json["stadium"] = CurrentStadium.SerializeToJSON();

        json["teams"] = new JArray(HomeTeam.SerializeToJSON(), AwayTeam.SerializeToJSON());
        json["formations"] = new JArray(HomeFormation.SerializeToJSON(), AwayFormation.SerializeToJSON());
        return json;
    }

    public JObject SerializeDynamicDataToJSON(bool includeHomeActions, bool includeAwayActions)
    {
        var json = new JObject { ["score"] = new JArray(_score) };
        // Without this key the reader sets both sides' points to zero.
        if (Rules.PowerupsEnabled)
            json["powerup"] = new JArray(_powerupPts);

        json["xp"] = new JArray(_xpPts);
        json["turnID"] = TurnID;
        json["lastGoal"] = LastGoalScored;
        // The key comes from the member's name, while the reader asks for the literal "ballX".
        // Renaming the member would change the key and break reading.
        json[nameof(ballX)] = BallX;
        json[nameof(ballY)] = BallY;
        json["last-possesion"] = CodeOf(_lastPossesion);
        json["current-possesion"] = CodeOf(_playerWithBall);
        json["playerInstances"] = new JArray(
            SidePlayersToJSON(0, includeHomeActions), SidePlayersToJSON(1, includeAwayActions));
        json["stats"] = new JArray(HomeStats.SerializeToJSON(), AwayStats.SerializeToJSON());
        // A missing key is read back as -1, which means no penalty.
        if (PenaltyMode)
            json["penalty"] = PenaltyTeam;

        json["turnTimes"] = new JArray(_lastTurnTime);
        json["penaltyShootoutStart"] = _penaltyShootoutStart;
        json["penaltyShootoutAwayFirst"] = _penaltyShootoutAwayFirst;
        // Hits are written up to the round length, and left out in sudden death. The reader then
        // clears them through ZeroOutShootouts.
        if (PenaltyShootoutMode && !PenaltyShootoutSuddenDeathPhase)
        {
            json["penaltyShootoutHits"] = new JArray(_shootoutHits.Select(side =>
                new JArray(side.Take(Rules.PenaltyShootoutRoundLength))));
        }

        return json;
    }

    public bool DeserializeCompleteStateFromJSON(JObject json)
    {
        var dynamicData = json.ObjectValue("dynamic");
        if (!DeserializeStaticDataFromJSON(json.ObjectValue("static")))
            return false;

        // Must stand between the two parts: it builds players from the formations just read, and
        // the dynamic part fills them.
        EnsurePlayers();
        return DeserializeDynamicDataFromJSON(dynamicData);
    }

    public bool DeserializeStaticDataFromJSON(JObject json)
    {
        // New rules, teams and formations make an earlier validation worthless; PrepareMatch runs
        // Validate again while this is false.
        Valid = false;
        var carriesRules = json.HasKey("rules");
        // There are three outcomes: usable rules are taken, unusable ones return false, and an
        // absent key leads to the fallback rules or, without those, an exception. The rules held
        // so far are replaced only after this is settled.
        var rules = carriesRules ? ReadRules(json.ObjectValue("rules")) : FallbackRules;
        if (rules is null)
        {
            return carriesRules ? false : throw new DeserializationException(
                "There are no GameRules in JSON block, and no default GameRules are set.",
                typeof(MatchSnapshot),
                json);
        }

        RulesDeserialized = carriesRules;
        _rules = rules;
        homePlayersSet = json.StrValueOr("home-players-set", KitLook.PlayersSet);
        homeGoalkeeperSet = json.StrValueOr("home-goalkeeper-set", KitLook.GoalkeeperSet);
        awayPlayersSet = json.StrValueOr("away-players-set", KitLook.PlayersSet);
        awayGoalkeeperSet = json.StrValueOr("away-goalkeeper-set", KitLook.GoalkeeperSet);
        CurrentStadium = json.HasKey("stadium") ? new Stadium(json.ObjectValue("stadium")) : null;
        // Both pairs are fetched before SetTeams, so a malformed "formations" entry throws while
        // the old teams are still in place.
        var (home, away) = RequirePair<JObject>(json, "teams");
        var (homeFormation, awayFormation) = RequirePair<JObject>(json, "formations");
        SetTeams(new UserTeam(rules, home), new UserTeam(rules, away));
        // Comes after SetTeams, because each formation is built against the team just set.
        SetFormations(
            new TeamFormation(rules, HomeTeam, homeFormation), new TeamFormation(rules, AwayTeam, awayFormation));
        // On false the new teams and formations have already been set.
        return HomeTeam.Valid && AwayTeam.Valid && HomeFormation.Valid && AwayFormation.Valid;
    }

    public bool DeserializeDynamicDataFromJSON(JObject json)
    {
        // The score is required and throws if it isn't a pair; power-up points and experience may
        // be missing and then count as zero.
        ReadPair(json, "score", _score);
        ReadPairOrZero(json, "powerup", _powerupPts);
        ReadPairOrZero(json, "xp", _xpPts);
        TurnID = json.IntValue("turnID");
        LastGoalScored = json.IntValue("lastGoal");
        _ball = new FPoint(json.IntValue("ballX"), json.IntValue("ballY"));
        var last = json.StrValue("last-possesion");
        var holder = json.StrValue("current-possesion");
        // The two codes above are looked up only after this, among the players it puts in place.
        if (!ReadPlayers(json["playerInstances"]))
            return false;

        _lastPossesion = GetPlayerByMatchCode(last);
        _playerWithBall = GetPlayerByMatchCode(holder);
        ReadStats(json);
        _penaltyTeam = json.IntValueOr("penalty", -1);
        ReadPairOrZero(json, "turnTimes", _lastTurnTime);
        _penaltyShootoutStart = json.IntValueOr("penaltyShootoutStart", -1);
        _penaltyShootoutAwayFirst = json.BoolValueOr("penaltyShootoutAwayFirst", false);
        ReadShootoutHits(json);
        RecalculateSteps();
        return true;
    }

    /// <summary>
    /// Accepts exactly two entries of the wanted type, home first. A missing key, a third entry or
    /// a wrong type throws.
    /// </summary>
    private static (T Home, T Away) RequirePair<T>(JObject json, string key)
        where T : JToken =>
        json[key] is JArray { Count: 2 } pair && pair[0] is T home && pair[1] is T away
            ? (home, away)
            : throw new DeserializationException($"'{key}' must have two entries.", typeof(MatchSnapshot), json);

    private static void ReadPair(JObject json, string key, int[] values)
    {
        var (home, away) = RequirePair<JToken>(json, key);
        values[0] = home.IntValue();
        values[1] = away.IntValue();
    }

    /// <summary>
    /// Clears first, so a missing key gives 0 and 0 and not the values of the previous state. The
    /// caller's array is filled in place.
    /// </summary>
    private static void ReadPairOrZero(JObject json, string key, int[] values)
    {
        Array.Clear(values);
        if (json.HasKey(key))
            ReadPair(json, key, values);
    }

    /// <returns>None when the rules are unusable.</returns>
    private static GameRules? ReadRules(JObject json)
    {
        // Reads into a fresh object, so rules that fail validation leave those in use untouched.
        // Other exceptions pass through to the caller.
        try
        {
            var rules = new GameRules();
            rules.DeserializeFromJSON(json);
            return rules;
        }
        catch (RulesValidationException)
        {
            return null;
        }
    }

    private JArray SidePlayersToJSON(int side, bool includeActions) =>
        new(RequiredPlayers[side].Select(player => player.SerializeToJSON(includeActions)));

    private bool ReadPlayers(JToken? sides)
    {
        // Both sides are checked for their number of players before any player is read, so a wrong
        // count changes none of them.
        if (sides is not JArray { Count: 2 } pair
            || !pair.All(side => side is JArray players && players.Count == Rules.PlayerCount))
        {
            return false;
        }

        var states = pair.Arrays().Select(players => players.Objects().ToArray()).ToArray();

        // The shared reader asks for side and index. An existing player is updated and keeps his
        // identity; otherwise a new one is made from the same JSON.
        return ReadPlayers((side, i) =>
        {
            var json = states[side][i];
            var player = GetPlayer(side, i);
            player?.DeserializeFromJSON(json);
            return player ?? new PlayerInstance(this, json);
        });
    }

    private void ReadStats(JObject json)
    {
        // Reset comes first, so a state without "stats" ends with reset statistics.
        HomeStats.Reset();
        AwayStats.Reset();
        if (json.HasKey("stats"))
        {
            var (home, away) = RequirePair<JObject>(json, "stats");
            HomeStats.DeserializeFromJSON(home);
            AwayStats.DeserializeFromJSON(away);
        }
    }

    private void ReadShootoutHits(JObject json)
    {
        if (!json.HasKey("penaltyShootoutHits"))
        {
            ZeroOutShootouts();
            return;
        }

        var (home, away) = RequirePair<JArray>(json, "penaltyShootoutHits");
        // Each side must list at least a full round: with a length of 5, entries 0 to 4 are read.
        for (var kick = 0; kick < Rules.PenaltyShootoutRoundLength; kick++)
        {
            _shootoutHits[0][kick] = home[kick].BoolValue();
            _shootoutHits[1][kick] = away[kick].BoolValue();
        }
    }
}
