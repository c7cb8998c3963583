/*
 * Opens a session for a guest; LoginRequest does the rest.
 */
namespace Zendria.Client.Backend.Requests.Session;

public sealed class GuestLogin(Dictionary<string, string> form) : LoginRequest("register-guest", form);
