using System.Numerics;
using System.Text;
using Sideline.ContentBuilder;
using Zanra;

namespace Sideline.Tests;

public sealed class CourtTests
{
    [Theory]
    [InlineData("ground asphalt 808080\nbeaches ffffff 000000", 2, "beaches", "benches")]
    [InlineData("ground gravel 808080", 1, "gravel", "asphalt, wood, sand")]
    [InlineData("key red", 1, "red", "ff8040")]
    [InlineData("word 0 3 1 HI ffffff 000000", 1, "wall", "first")]
    public void A_typing_error_names_its_line_and_what_is_allowed(string text, int line, string wrong, string help)
    {
        Mistake mistake = Assert.Throws<MistakeException>(() => Read(text)).Mistake;

        Assert.Equal(("Courts/Test.court", line), (mistake.File, mistake.Line));
        Assert.Contains(wrong, mistake.Text);
        Assert.Contains(help, mistake.Text);
    }

    [Fact]
    public void The_painted_three_point_line_lies_where_three_points_begin()
    {
        Picture floor = FloorPaint.Paint(Read("ground asphalt 000000\nline ffffff"), 2048);
        float straightFrom = Basket.Rim.Z - MathF.Sqrt(
            (Stage.ThreePointCircleRadius * Stage.ThreePointCircleRadius)
                - (Stage.ThreePointBoxRight * Stage.ThreePointBoxRight));

        for (float degrees = -60; degrees <= 60; degrees += 7.5f)
        {
            (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
            Vector2 away = new(sin, -cos);
            AssertLineAt(new Vector2(0, Basket.Rim.Z) + (away * Stage.ThreePointCircleRadius), away);
        }

        for (float z = straightFrom + 0.1f; z < 13.5f; z += 0.5f)
        {
            AssertLineAt(new Vector2(Stage.ThreePointBoxRight, z), Vector2.UnitX);
            AssertLineAt(new Vector2(Stage.ThreePointBoxLeft, z), -Vector2.UnitX);
        }

        // The middle of what is white across the line, to a centimetre.
        void AssertLineAt(Vector2 place, Vector2 across)
        {
            float sum = 0;
            float moment = 0;
            for (float offset = -0.1f; offset <= 0.1f; offset += 0.002f)
            {
                Vector2 pixel = (place + (across * offset) - new Vector2(FloorPaint.MinX, FloorPaint.MinZ))
                    * (floor.Width / FloorPaint.Extent);
                float white = floor.Pixels[((int)pixel.Y * floor.Width) + (int)pixel.X].R;
                sum += white;
                moment += white * offset;
            }

            Assert.True(sum > 0 && MathF.Abs(moment / sum) < 0.01f,
                $"The line at {place} is painted {moment / sum * 100:0.0} cm off.");
        }
    }

    private static Court Read(string text)
        => Court.Read(new SourceFile("Courts/Test.court", Encoding.UTF8.GetBytes(text), ""));
}
