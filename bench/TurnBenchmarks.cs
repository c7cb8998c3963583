using BenchmarkDotNet.Attributes;
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;

namespace Zendria.Bench;

/// <summary>A turn in which every player acts.</summary>
[MemoryDiagnoser]
public class TurnBenchmarks
{
    private readonly ByteBuffer _buffer = new();
    private MatchSnapshot _match = null!;
    private TurnResult _turn = null!;
    private ByteBuffer _planned = null!;

    [Params(5, 11)]
    public int PlayersPerSide { get; set; }

    [GlobalSetup]
    public void PlanTurn()
    {
        CustomizationManager.EnsureRegistered();
        // The first turn of the first match in which nobody stands idle.
        for (var seed = 0; ; seed++)
        {
            var random = new RandomMatch(seed, PlayersPerSide, withPowerups: false);
            random.PlanTurn();
            if (!random.Players().All(player => player.IsMoving || player.IsKicking))
                continue;
            _match = random.Match;
            _turn = Resolve();
            _planned = _match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true);
            return;
        }
    }

    [Benchmark]
    public TurnResult Resolve() => TurnProcessor.Process(_match, null, false);

    /// <summary>What a match server does in a turn: read the state with both plans, resolve it and apply the result.</summary>
    [Benchmark]
    public TurnResult ReadResolveAndApply()
    {
        _match.DeserializeDynamicDataFromBinary(_planned.Rewind());
        return TurnProcessor.Process(_match, null, true);
    }

    [Benchmark]
    public int StateHash() => _match.GetStateHash();

    [Benchmark]
    public int WriteAndReadResult()
    {
        _buffer.Clear();
        _turn.SerializeToBinary(_buffer);
        return new TurnResult(_match, _buffer.Rewind()).Length;
    }

    [Benchmark]
    public int WriteAndReadMatch()
    {
        _buffer.Clear();
        _match.SerializeDynamicDataToBinary(_buffer, true, true);
        _match.DeserializeDynamicDataFromBinary(_buffer.Rewind());
        return _buffer.Length;
    }
}
