namespace Zendria.Client.MatchNetwork.Client;

/// <summary>What a match shows of an account.</summary>
public interface IMatchUser
{
    string Name { get; }

    string UserID { get; }

    int Rating { get; }
}
