/*
 * Puts an executor in the place of xunit's that wraps each test case in a GameTestCase and leaves
 * the run itself to the base class, so claims and resets happen when RunAsync is called on the
 * wrapper.
 */
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>Runs every test as a <see cref="GameTestCase"/>.</summary>
public sealed class GameTestFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName)
        => new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName name, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(name, sources, diagnostics)
    {
        /// <summary>
        /// The wrappers are all built before the base run starts, and no test is claimed until its
        /// own turn.
        /// </summary>
        protected override void RunTestCases(
            IEnumerable<IXunitTestCase> testCases, IMessageSink messages, ITestFrameworkExecutionOptions options)
            => base.RunTestCases([.. testCases.Select(test => new GameTestCase(test))], messages, options);
    }
}
