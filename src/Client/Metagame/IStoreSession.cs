using Zendria.Client.Backend;
using Zendria.Core.Records;

namespace Zendria.Client.Metagame;

/// <summary>What the store's screens take from the backend session.</summary>
public interface IStoreSession : ITeamSession
{
    /// <inheritdoc cref="ITeamSession.Current"/>
    static new IStoreSession? Current => ITeamSession.Current as IStoreSession;

    string Username { get; }

    Wallet Wallet { get; }

    /// <summary>The answer comes as an event with the id that this returns.</summary>
    int BuyItem(IMarketItem item, bool isSpecialOffer, VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
