using Zendria.Core.Records;

namespace Zendria.Client.Backend.Failures;

/// <summary>The backend of this machine can't work, which has nothing to do with any network.</summary>
public sealed class BackendFaultException(BackendFault fault, Exception? inner = null)
    : IOException($"The backend of this machine can't work: {fault} [{RefusalCode.Of(fault)}]", inner)
{
    public BackendFault Fault { get; } = fault;

    /// <returns>The one behind a failure, if there is one.</returns>
    public static BackendFaultException? Find(Exception? failure) =>
        failure as BackendFaultException ?? (failure is null ? null : Find(failure.InnerException));
}
