namespace Zendria.Engine.Platform;

/// <summary>A network in which the user's friends may be, too.</summary>
public interface ISocialNetwork : ISignInService
{
    /// <summary>Looks for the link by which a friend has brought the user here; the answer is empty without one.</summary>
    void FindInvitation(Action<string> completed);

    /// <summary>Lets the user choose friends to invite. The answer is the network's, for the log.</summary>
    void Invite(string title, string message, Action<string> completed);
}
