using Sideline.ContentBuilder;
using Sideline.ContentBuilder.Flights;
using Sideline.ContentBuilder.Sounds;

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

    [Theory]
    [InlineData(typeof(FlightProducer))]
    [InlineData(typeof(SoundProducer))]
    public void Numbers_that_any_edit_can_move_do_not_count(Type producer)
        => Assert.DoesNotMatch(@"AnonymousType\d|RegexGenerator_g>[0-9A-F]{8}", ReachedCode.TextOf(producer));
}
