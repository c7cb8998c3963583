/*
 * Reads the requests of kind 'match' that an account has received or sent, oldest first, and turns
 * each row into the record that the client gets. To and From differ only in the condition that
 * they hand to List, which has Show convert its rows.
 */
using Zendria.Core.Records.Matches;

namespace Zendria.LocalBackend.Matches;

// Challenges as the client knows them.
public sealed partial class Challenges
{
    public List<VorizaMatchRequest> To(string account) => List("receiver = @account", account);

    public List<VorizaMatchRequest> From(string account) => List("sender = @account", account);

    /// <summary>
    /// The condition becomes part of the SQL text, so it must be a constant of this class; the
    /// account goes in as a parameter.
    /// </summary>
    private List<VorizaMatchRequest> List(string condition, string account) => world.Store
        .List<Row>($"SELECT sender, receiver, created_at, accepted_at FROM requests WHERE kind = 'match' AND {condition} ORDER BY created_at", new { account })
        .ConvertAll(Show);

    private VorizaMatchRequest Show(Row row)
    {
        var (sender, receiver) = (world.Accounts.Get(row.Sender), world.Accounts.Get(row.Receiver));
        // Sending counts as the sender's approval, hence the time of creation. Without an
        // acceptance the receiver's time is DateTime.MinValue.
        return new()
        {
            SenderId = sender.Id,
            SenderUser = sender.Name,
            SimpleSenderUser = world.Accounts.Summary(sender),
            SenderApproved = true,
            SenderApproveTime = row.CreatedAt.ToUtc(),
            ReceiverId = receiver.Id,
            ReceiverUser = receiver.Name,
            SimpleReceiverUser = world.Accounts.Summary(receiver),
            ReceiverApproved = row.AcceptedAt != null,
            ReceiverApproveTime = row.AcceptedAt?.ToUtc() ?? DateTime.MinValue,
            CreatedAt = row.CreatedAt.ToUtc(),
        };
    }

    private sealed class Row
    {
        public string Sender { get; init; } = "";
        public string Receiver { get; init; } = "";
        public long CreatedAt { get; init; }
        /// <summary>
        /// Null as long as the receiver hasn't accepted.
        /// </summary>
        public long? AcceptedAt { get; init; }
    }
}
