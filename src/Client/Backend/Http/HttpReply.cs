/*
 * Pairs a reply's numeric HTTP status with its body text.
 */
namespace Zendria.Client.Backend.Http;

public sealed record HttpReply(int Status, string Body);
