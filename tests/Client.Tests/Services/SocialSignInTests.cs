/*
 * Checks what StaticData keeps of a social sign-in once the service refuses a later one. The test
 * class itself stands in as games account and social network of the app, so a sign-in is answered
 * within the call, with whatever _answer holds then.
 */
using Zendria.Client.Backend;
using Zendria.Engine.Platform;

namespace Zendria.Client.Tests.Services;

public sealed class SocialSignInTests : ISocialNetwork
{
    private SignedInUser? _answer;

    public bool IsAvailable => true;

    void ISignInService.SignIn(Action<SignedInUser?> completed) => completed(_answer);

    void ISocialNetwork.FindInvitation(Action<string> completed) => completed("");

    void ISocialNetwork.Invite(string title, string message, Action<string> completed) => completed("");

    [Theory]
    [InlineData(MasterClient.ExternalAuthType.Facebook)]
    [InlineData(MasterClient.ExternalAuthType.GooglePlayGames)]
    public void A_refusal_keeps_the_last_credential(MasterClient.ExternalAuthType service)
    {
        using var host = new CleanGame();
        (host.App.Platform.GamesAccount, host.App.Platform.SocialNetwork) = (this, this);
        _answer = new("Marta", "code");
        Assert.True(StaticData.socialAuthenticate(service));
        Assert.Equal((true, false, "code"), (StaticData.SocialAuthenticated, StaticData.SocialAuthFailed, StaticData.AuthAccessToken));

        // A null user is a refusal. The flags turn to not authenticated and failed, but the token
        // "code" from the first sign-in has to outlive it.
        _answer = null;
        StaticData.socialAuthenticate(service);
        Assert.False(StaticData.socialAuthenticate(MasterClient.ExternalAuthType.AppleGameCenter));
        Assert.Equal((false, true, "code"), (StaticData.SocialAuthenticated, StaticData.SocialAuthFailed, StaticData.AuthAccessToken));
    }
}
