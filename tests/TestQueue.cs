/*
 * Hooks into xUnit where test cases are run: the executor wraps each case, and the wrapper claims
 * its test just before running it. A claim is a file that only one process can create, so the
 * processes need no other contact. The files stay after the run, so each run needs a folder
 * without old ones, or its tests would count as taken.
 */
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Zendria.Tests;

/// <summary>
/// Lets several processes of one test project do its tests together: whoever is free takes the next. They share a
/// folder, named by ZENDRIA_TEST_QUEUE, in which each test that is taken has a file. Without it, one process does all.
/// </summary>
public sealed class TestQueue(IMessageSink messages) : XunitTestFramework(messages)
{
    /// <summary>
    /// Read once for each process, so a later change of the variable has no effect.
    /// </summary>
    private static readonly string? s_folder = Environment.GetEnvironmentVariable("ZENDRIA_TEST_QUEUE");

    /// <summary>
    /// An empty value counts like a missing one and leaves xUnit's own executor in charge.
    /// </summary>
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        s_folder is { Length: > 0 } ? new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink) : base.CreateExecutor(assemblyName);

    private static bool Take(string test)
    {
        try
        {
            // CreateNew looks for the file and creates it in one step, so of two processes that
            // try together just one succeeds. The file stays empty; its name is the whole message.
            using var mark = new FileStream(Path.Combine(s_folder!, test), FileMode.CreateNew);
            return true;
        }
        catch (IOException) when (File.Exists(Path.Combine(s_folder!, test)))
        {
            // Reached only when the file is there. Other failures, such as a missing folder, go on
            // to the caller instead of passing for a taken test.
            return false;
        }
    }

    private sealed class Executor(AssemblyName assemblyName, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assemblyName, sources, messages)
    {
        /// <summary>
        /// Wraps the cases without claiming them. A claim here would give the first process all the
        /// tests and leave none to share.
        /// </summary>
        protected override void RunTestCases(IEnumerable<IXunitTestCase> testCases, IMessageSink executionMessageSink, ITestFrameworkExecutionOptions executionOptions) =>
            base.RunTestCases(testCases.Select(static test => new QueuedTest(test)), executionMessageSink, executionOptions);
    }

#pragma warning disable xUnit3001 // It never leaves the process, so nobody has to make it anew.
    /// <summary>The test, unless another process has taken it when its turn comes.</summary>
    private sealed class QueuedTest(IXunitTestCase test) : LongLivedMarshalByRefObject, IXunitTestCase
#pragma warning restore xUnit3001
    {
        public string DisplayName => test.DisplayName;
        public string SkipReason => test.SkipReason;
        public ISourceInformation SourceInformation { get => test.SourceInformation; set => test.SourceInformation = value; }
        public ITestMethod TestMethod => test.TestMethod;
        public object[] TestMethodArguments => test.TestMethodArguments;
        public Dictionary<string, List<string>> Traits => test.Traits;
        /// <summary>
        /// Names the claim's file, so it must be the same in every process.
        /// </summary>
        public string UniqueID => test.UniqueID;
        public Exception InitializationException => test.InitializationException;
        public IMethodInfo Method => test.Method;
        public int Timeout => test.Timeout;

        public void Deserialize(IXunitSerializationInfo info) => test.Deserialize(info);

        public void Serialize(IXunitSerializationInfo info) => test.Serialize(info);

        /// <summary>
        /// The claim waits until the test's turn, which lets a faster process take more of them. A
        /// test that is already taken gives an empty summary, with zero tests run and no messages
        /// to the bus, so it is counted just in the process that ran it.
        /// </summary>
        public Task<RunSummary> RunAsync(
            IMessageSink diagnosticMessageSink, IMessageBus messageBus, object[] constructorArguments, ExceptionAggregator aggregator, CancellationTokenSource cancellationTokenSource) =>
            Take(test.UniqueID)
                ? test.RunAsync(diagnosticMessageSink, messageBus, constructorArguments, aggregator, cancellationTokenSource)
                : Task.FromResult(new RunSummary());
    }
}
