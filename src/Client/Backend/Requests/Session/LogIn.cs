/*
 * Logs a user in with the given form through LoginRequest.
 */
namespace Zendria.Client.Backend.Requests.Session;

public sealed class LogIn(Dictionary<string, string> form) : LoginRequest("login", form);
