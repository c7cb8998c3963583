using Zendria.Engine.Audio;

namespace Zendria.Client.Services;

/// <summary>What the preferences need of the front end's hub.</summary>
public interface IPreferenceHost
{
    /// <summary>Builds of different branches keep separate preferences.</summary>
    string Branch { get; }

    AudioMixer MasterMixer { get; }
}
