/*
 * Runs an iterator over many frames; iterators it yields go on a stack whose top is in progress.
 * RoutineList calls Resume once a frame, which repeats RunOne until a pause holds. Stop, an
 * exception or the end of the last iterator clears IsRunning for good, and Release disposes of
 * what is left.
 */
using System.Collections;
using Zendria.Engine.Time;

namespace Zendria.Engine.Scenes;

/// <summary>
/// Work spread over frames: an iterator that yields null (next frame), a <see cref="Wait"/>, another
/// <see cref="Routine"/>, or a nested iterator.
/// </summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _steps = new();
    private readonly GameClock _clock;
    private object? _pause;
    private bool _inStep;

    internal Routine(IEnumerator steps, GameClock clock)
    {
        _steps.Push(steps);
        _clock = clock;
    }

    public bool IsRunning { get; private set; } = true;

    internal int LastFrame { get; private set; }

    /// <summary>Ends the routine; its finally blocks run.</summary>
    public void Stop()
    {
        IsRunning = false;
        // A routine may stop itself while its iterator is executing; Resume then releases the
        // stack after the step.
        if (!_inStep) Release();
    }

    internal void Resume()
    {
        LastFrame = _clock.FrameCount;
        if (!IsRunning || IsWaiting()) return;
        _inStep = true;
        try
        {
            while (IsRunning && RunOne()) { }
        }
        catch (Exception failure)
        {
            IsRunning = false;
            EngineLog.Exception(failure);
        }
        finally
        {
            _inStep = false;
        }
        if (!IsRunning) Release();
    }

    /// <summary>True if the routine goes on in this frame.</summary>
    private bool RunOne()
    {
        var top = _steps.Peek();
        if (!top.MoveNext())
        {
            (top as IDisposable)?.Dispose();
            _steps.Pop();
            // An outer iterator goes on in the same frame, unless Stop was called during this
            // step.
            return IsRunning = IsRunning && _steps.Count > 0;
        }
        if (top.Current is IEnumerator nested)
        {
            _steps.Push(nested);
            return true;
        }
        _pause = top.Current;
        (_pause as Wait)?.Begin(_clock);
        // Null ends the work for this frame; a condition that already holds or a routine that has
        // ended costs no frame.
        return _pause is Wait or Routine && !IsWaiting();
    }

    private bool IsWaiting()
    {
        var waiting = _pause switch
        {
            Wait wait => !wait.IsOver(_clock),
            Routine other => other.IsRunning,
            _ => false,
        };
        if (!waiting) _pause = null;
        return waiting;
    }

    /// <summary>
    /// Pops the innermost first, so its finally blocks run before those of the iterators around it.
    /// </summary>
    private void Release()
    {
        while (_steps.TryPop(out var steps)) Guard.Run(steps, static s => (s as IDisposable)?.Dispose());
    }
}
