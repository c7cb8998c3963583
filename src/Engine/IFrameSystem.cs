namespace Zendria.Engine;

/// <summary>A part of the engine that takes its turn in every step, around the components. See <see cref="GameApp.System{T}"/>.</summary>
public interface IFrameSystem
{
    /// <summary>Lower numbers take their turn first.</summary>
    int Order => 0;

    /// <summary>Before any component's frame: the place to turn input into events.</summary>
    void BeforeFrame();

    /// <summary>After every component's after-frame step: the place to settle what is drawn.</summary>
    void AfterFrame();
}
