using System.Reflection;
using Open = System.Func<
    System.TimeProvider,
    System.Func<string, bool, System.Collections.Generic.IReadOnlyDictionary<string, string>?, string, System.Threading.CancellationToken, System.Threading.Tasks.Task<(int Status, string Body)>>,
    System.Action<string, string>,
    string,
    System.Collections.Generic.IReadOnlyDictionary<string, string>?,
    int,
    (System.Action Step, System.Func<string, string, string> Ask, System.Action End)>;

namespace Zendria.Support.Lines;

/// <summary>Where one game can run beside another one. Making it takes seconds, so the next game gets it once the last one has ended.</summary>
public sealed class GameSeat(string name)
{
    private static readonly GameSeat[] s_usual = [new("A"), new("B")];
    private static readonly Lazy<GameSeat> s_spare = new(static () => new("C"));

    private readonly Open _open = new GameContext(name).LoadFromAssemblyName(typeof(EnclosedGame).Assembly.GetName())
        .GetType(typeof(EnclosedGame).FullName!)!.GetMethod(nameof(EnclosedGame.Open), BindingFlags.Static | BindingFlags.Public)!.CreateDelegate<Open>();

    /// <summary>For the two of an evening.</summary>
    public static IReadOnlyList<GameSeat> Usual => s_usual;

    /// <summary>For somebody's second computer. Few evenings need it.</summary>
    public static GameSeat Spare => s_spare.Value;

    /// <inheritdoc cref="EnclosedGame.Open"/>
    internal Open Open => _open;
}
