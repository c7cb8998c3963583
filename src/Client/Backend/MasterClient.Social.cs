using Zendria.Client.Backend.Requests.Social;

namespace Zendria.Client.Backend;

// The user's account in a social network opens his game account on any machine.
public sealed partial class MasterClient
{
    /// <summary>Ends with <see cref="ClientEventType.SocialLinked"/> or <see cref="ClientEventType.RequestDenied"/>.</summary>
    public int LinkWithSocial(ExternalAuthType network, string accessToken, string deepLink, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        RequireNotLinked(network);
        return Submit(new FacebookLink(accessToken, deepLink, handler, fwData));
    }

    public int UnlinkFromSocial(ExternalAuthType network, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        RequireKnown(network);
        return Submit(new FacebookUnlink(handler, fwData));
    }

    /// <summary>The next start will be that of the other account.</summary>
    public int ReloginToSocial(ExternalAuthType network, string accessToken, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        RequireNotLinked(network);
        return Submit(new FacebookRelogin(accessToken, CloudToken, handler, fwData));
    }

    private static void RequireKnown(ExternalAuthType network)
    {
        if (network != ExternalAuthType.Facebook) throw new NotImplementedException("Only Facebook is implemented for now!");
    }

    private void RequireNotLinked(ExternalAuthType network)
    {
        RequireKnown(network);
        if (MyAccount is { LinkedWithFacebook: true }) throw new InvalidOperationException("Account is already linked with Facebook!");
    }
}
