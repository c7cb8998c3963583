/*
 * Brings guest logins, reads and writes down to one abstract request, so a subclass decides only
 * how it travels. A guest's player keeps this door and sends its later requests through it.
 */
namespace Zendria.Support.Servers;

/// <summary>Takes requests to a backend, wherever it runs.</summary>
public abstract class TestDoor
{
    /// <summary>A new guest.</summary>
    public TestPlayer LogIn() => new(this, Post("auth/register-guest").Data());

    public HttpAnswer Get(string path, string token = "") => Ask("GET", path, token);

    public HttpAnswer Post(string path, string token = "", params IEnumerable<(string Name, string Value)> form) => Ask("POST", path, token, form);

    protected abstract HttpAnswer Ask(string method, string path, string token, params IEnumerable<(string Name, string Value)> form);
}
