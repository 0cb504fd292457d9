using Xunit.Abstractions;
using Xunit.Sdk;

/// <summary>
/// A test that begins with fresh statics, and runs in only one of the processes that ./test starts: each goes through
/// all tests and takes those that no other has taken yet, so all end together whatever the tests cost.
/// </summary>
#pragma warning disable xUnit3000, xUnit3001 // Wraps a test only while it runs, and is never sent to the runner.
public sealed class GameTestCase(IXunitTestCase test) : IXunitTestCase
{
    private static readonly string? s_claims = Environment.GetEnvironmentVariable("TEST_CLAIMS");

    public Exception InitializationException => test.InitializationException;

    public IMethodInfo Method => test.Method;

    public int Timeout => test.Timeout;

    public string DisplayName => test.DisplayName;

    public string SkipReason => test.SkipReason;

    public ISourceInformation SourceInformation
    {
        get => test.SourceInformation;
        set => test.SourceInformation = value;
    }

    public ITestMethod TestMethod => test.TestMethod;

    public object[] TestMethodArguments => test.TestMethodArguments;

    public Dictionary<string, List<string>> Traits => test.Traits;

    public string UniqueID => test.UniqueID;

    public Task<RunSummary> RunAsync(
        IMessageSink diagnostics,
        IMessageBus bus,
        object[] arguments,
        ExceptionAggregator errors,
        CancellationTokenSource stop)
    {
        if (!TryClaim())
        {
            return Task.FromResult(new RunSummary());
        }

        // A fixture may hold a game that goes on from test to test.
        ExceptionAggregator own = new(errors);
        if (arguments.All(argument => argument is ITestOutputHelper))
        {
            own.Run(GameProcess.ResetStatics);
        }

        return test.RunAsync(diagnostics, bus, arguments, own, stop);
    }

    public void Serialize(IXunitSerializationInfo info) => test.Serialize(info);

    public void Deserialize(IXunitSerializationInfo info) => test.Deserialize(info);

    private bool TryClaim()
    {
        if (s_claims is null)
        {
            return true;
        }

        string claim = Path.Combine(s_claims, UniqueID);
        try
        {
            File.Open(claim, FileMode.CreateNew, FileAccess.Write, FileShare.ReadWrite).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(claim))
        {
            return false;
        }
    }
}
