using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class CommentTests : IDisposable
{
    private readonly TestServer _server = new();
    private readonly Peer _ann;
    private readonly Peer _bob;

    public CommentTests() => (_ann, _bob) = (_server.Join("Ann"), _server.Join("Bob"));

    public void Dispose() => _server.Dispose();

    [Fact]
    public void What_others_like_stands_first_and_a_new_comment_takes_the_place_of_the_old()
    {
        _ann.Ask("SendEvaluation", "playerid=2&content=%20Quick%0Ahands%20");
        JsonNode[] both = [.. _bob.Ask("SendEvaluation", "playerid=2&content=Tall").Items("evaluation_list")];
        Assert.Equal(["Tall", "Quick hands"], both.Select(each => each.Words("content")));

        string like = $"playerid=2&id={both[1].Number("id")}";
        JsonNode first = _bob.Ask("PraiseEvaluation", like).Items("evaluation_list").First();
        Assert.Equal(("Ann", 1, 1), (first.Words("playerName"), first.Number("praiseNum"), first.Number("isPraise")));
        Assert.Equal(0, _ann.Ask("GetEvaluationInfo", "playerid=2").Items("evaluation_list").First().Number("isPraise"));
        Assert.All(
            _bob.Ask("PraiseEvaluation", like).Items("evaluation_list"), each => Assert.Equal(0, each.Number("praiseNum")));

        _bob.Ask("PraiseEvaluation", like);
        _ann.Ask("SendEvaluation", "playerid=2&content=Slow");
        Assert.Equal(
            [("Slow", 0), ("Tall", 0)],
            _ann.Ask("GetEvaluationInfo", "playerid=2").Items("evaluation_list")
                .Select(each => (each.Words("content"), each.Number("praiseNum"))));
        Assert.Empty(_ann.Ask("GetEvaluationInfo", "playerid=4").Items("evaluation_list"));
    }

    [Theory]
    [InlineData("SendEvaluation", "playerid=3&content=Hi", "There is no such player.")]
    [InlineData("SendEvaluation", "playerid=2&content=%20", "A comment has up to 32 characters.")]
    [InlineData("SendEvaluation", "playerid=2&content=123456789012345678901234567890123", "A comment has up to 32 characters.")]
    [InlineData("PraiseEvaluation", "playerid=2&id=1", "That comment is gone.")]
    [InlineData("PraiseEvaluation", "playerid=2&id=9", "That comment is gone.")]
    public void What_is_refused_changes_nothing(string function, string query, string reason)
    {
        string before = _ann.Ask("SendEvaluation", "playerid=2&content=Mine").ToJsonString();
        Assert.Equal(reason, _ann.Try(function, query).Words("reason"));
        Assert.Equal(before, _ann.Ask("GetEvaluationInfo", "playerid=2").ToJsonString());
    }
}
