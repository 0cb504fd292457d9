/// <summary>What a reply over plain HTTP says about how the request went.</summary>
public sealed class ErrorMsg
{
    /// <summary>A <see cref="ReplyCode"/>; 0 is success.</summary>
    public int err_type;
    public string reason = "";

    /// <summary>The method that a box's OK button runs.</summary>
    public string ok_load = "";

    /// <summary>The method that a box's Cancel button runs.</summary>
    public string cancel_load = "";
}
