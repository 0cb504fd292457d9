namespace BackEnd;

/// <summary>Stands in place of a detail that is the same for everybody: it is written once, at its first use.</summary>
internal sealed class WrittenReply(Func<object> detail)
{
    private readonly Lazy<string> _text = new(() => Replies.Success(detail()));

    public string Text => _text.Value;
}
