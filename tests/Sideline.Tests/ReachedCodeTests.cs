using Sideline.ContentBuilder;
using Sideline.ContentBuilder.Flights;

namespace Sideline.Tests;

/// <summary>A method that is missed leaves stale content; one too many has everybody wait.</summary>
public sealed class ReachedCodeTests
{
    [Theory]
    [InlineData(typeof(FlightProducer), "Zanra.FlightFormat Byte[] Write", true)]
    [InlineData(typeof(FlightProducer), "Zanra.Basket Void .cctor", true)]
    [InlineData(typeof(FlightProducer), "Zanra.GameManager", false)]
    [InlineData(typeof(FlightProducer), "ScriptValue", false)]
    [InlineData(typeof(MoveProducer), "Sideline.ContentBuilder.ArmSolver", true)]
    [InlineData(typeof(MoveProducer), "Sideline.ContentBuilder.HairSurface", false)]
    [InlineData(typeof(DrawingProducer), "Sideline.Drawing Sideline.Drawing Read", true)]
    public void A_producer_depends_on_the_methods_that_it_can_run(Type producer, string method, bool isReached)
        => Assert.Equal(isReached, ReachedCode.TextOf(producer).Contains($"\n{method}", StringComparison.Ordinal));
}
