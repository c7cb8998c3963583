using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control;

/// <summary>Takes the reports of matches, and knows what they tell about the user.</summary>
public interface IMatchAnalytics
{
    string Username { get; }

    string UserID { get; }

    /// <summary>Whether a bot of the backend plays on either side.</summary>
    bool IsBotMatch(GenericNetworkClient client);

    /// <param name="ev">What happened.</param>
    /// <param name="data">Texts and numbers by key.</param>
    void Log(QAEv ev, IReadOnlyDictionary<string, object> data);
}
