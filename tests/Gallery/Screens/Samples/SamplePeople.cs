/*
 * Fills a SampleSession with friends, friend requests, conversations and profiles. AddFriends
 * writes to the account first and touches session.Friends afterwards, because that list is made
 * from the account on first read and then kept. AddProfile needs a session with a group: it puts a
 * user and a score into Users and rebuilds the group's table around that user. Both turn to
 * Describe, which derives id, team and bot flag from a number.
 */
using System.Globalization;
using Zendria.Client;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;
using Zendria.Gallery.Kits;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>Friends with clubs of their own, some of them with rather long names, and what they want.</summary>
public static class SamplePeople
{
    /// <summary>
    /// The position becomes the id, so Mila is p0 and Little Finn p9. AddFriends picks p0, p1, p2
    /// and p4 by id, so a new order hands their chats and match requests to others.
    /// </summary>
    private static readonly (string Name, int Rating, bool Online)[] s_friends =
    [
        ("Mila", 388, true), ("Bartholomew Featherstonehaugh III", 1204, true), ("Igor_the_Wall", 97, true), ("<b>Rocket</b> & Sons", 415, true), ("Yuki", 702, false),
        ("Ana Belén", 251, false), ("Kowalski", 0, false), ("Old Tom", -1, false), ("Zofia", 530, false), ("Little Finn", 61, false),
    ];

    /// <summary>Before the session is asked for its friends.</summary>
    public static SampleSession AddFriends(this SampleSession session)
    {
        var account = session.MyAccount!;
        account.Friends = s_friends.Select(static (friend, i) => new FriendSimpleUser(Describe(i, friend.Name, friend.Rating, friend.Online))).ToDictionary(static friend => friend.UserID);
        // 20 and 21 stay clear of the friends' p0 to p9.
        account.FriendRequests = new[] { Describe(20, "Duchess of Nutmeg", 310, true), Describe(21, "Sam", 12, true) }.ToDictionary(static user => user.UserID);
        session.Friends["p1"].IncomingMatchRequest = session.Friends["p4"].OutgoingMatchRequest = true;
        // Without this flag RequestConversationLoad would note a "load" for these two.
        session.Friends["p0"].ConversationLoaded = session.Friends["p2"].ConversationLoaded = true;
        session.Friends["p2"].Conversation.Add(Say("p2", 1, "Ready when you are."));
        // Oldest first, from 2980 minutes ago down to now; "robin" is the session's own user.
        session.Friends["p0"].Conversation.AddRange(
        [
            Say("p0", 2980, "Hi! Fancy a match?"),
            Say("robin", 2975, "Sure."),
            Say("p0", 2970, "My keeper is still dreaming about your last goal. He says that it came out of nowhere, and that the sun was in his eyes, and that the grass was wet."),
            Say("robin", 130, "<size=90><color=red>Ha!</color></size> Next time I'll shoot with the other foot, then he can sleep again."),
            Say("p0", 12, "Deal!"),
            Say("robin", 0, "See you on the pitch in five minutes. Bring oranges."),
        ]);
        return session;
    }

    public static SimpleUser Describe(int number, string name, int rating, bool online)
    {
        // Friend 2 gets the team of number 13. Of the people made here, 1, 5, 9 and 21 are bots,
        // as they leave 1 when divided by 4.
        var team = RandomTeam.Create(number * 5 + 3);
        return new()
        {
            UserID = $"p{number}", Username = name, Name = name, LastName = "", TeamName = team.Name, Rating = rating, Online = online, Bot = number % 4 == 1,
            Customizations = team.Customization?.ToCompactText() ?? "",
        };
    }

    /// <summary>A full profile, as the backend's answer would leave it.</summary>
    public static void AddProfile(this SampleSession session, string id, int minutesAgo = 0)
    {
        // An unknown id must be one character and then a number, such as "p7"; otherwise the
        // parsing throws.
        var user = session.Users.GetSimpleUser(id) ?? Describe(int.Parse(id[1..], CultureInfo.InvariantCulture), "Sir Reginald Longbottom-Smythe", 941, true);
        var moment = CoreClock.UtcNow.AddMinutes(-minutesAgo);
        session.Users.Put(new VorizaUser
        {
            ID = id, Name = user.Name, Username = user.Username, GroupId = SampleLadder.GroupID, Bot = user.Bot,
            UserTeam = $"{StaticData.launchTeamAway?.SerializeToJSON()}", TeamFormation = $"{StaticData.launchTeamAwayFormation?.SerializeToJSON()}",
        }, moment);
        // 201 wins, 64 draws and 123 losses add up to the 388 matches.
        session.Users.Put(new VorizaUserScore { UserId = id, Level = 7, XP = 210_000, Rating = 941, MatchesPlayed = 388, Wins = 201, Draws = 64, Losses = 123 }, moment);
        // The third of thirty.
        session.MyGroup!.UserScores = [.. Enumerable.Range(0, 30).Select(i => new VorizaUserScore
        {
            UserId = i == 2 ? id : $"n{i}", Rating = 3000 - i * 40, RatingOrigin = RatingOrigin.GroupScoreCoinsProfit,
        })];
        // The table was replaced as a whole, so a second profile pushes the first out of it.
        session.Metagame.PutGroup(session.MyGroup, moment);
    }

    private static VorizaChatMessage Say(string speaker, int minutesAgo, string text) =>
        new() { SenderId = speaker, SendTime = CoreClock.UtcNow.AddMinutes(-minutesAgo), Message = text };
}
