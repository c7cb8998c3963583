/*
 * Ties a special offer to one user, with its start and end.
 */
namespace Zendria.Core.Records;

public interface IUserSpecialOffer
{
    string UserId { get; set; }
    string OfferId { get; set; }
    DateTime StartTime { get; set; }
    DateTime EndTime { get; set; }
    ISpecialOffer SpecialOffer { get; set; }
}
