/*
 * Holds a user's money by string key; it compares with a list of amounts, not another wallet.
 */
namespace Zendria.Core.Records;

public interface IUserWallet : IComparable<List<IMoneyValue>>
{
    string UserId { get; set; }
    SimpleUser? User { get; set; }
    Dictionary<string, IMoneyValue> Money { get; set; }
    DateTime? LastTransactionTime { get; set; }

    double GetAmount(string currencyKey);
}
