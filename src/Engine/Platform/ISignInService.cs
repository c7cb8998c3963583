namespace Zendria.Engine.Platform;

/// <summary>An account that the device or a social network vouches for.</summary>
public interface ISignInService
{
    bool IsAvailable { get; }

    /// <summary>Asks the user; the answer is null if the user or the service refused.</summary>
    void SignIn(Action<SignedInUser?> completed);
}
