/// <summary>What a reply on the function socket says about how the request went.</summary>
/// <param name="err_type">A <see cref="ReplyCode"/>; 0 is success.</param>
/// <param name="reason">The words for the user.</param>
/// <param name="ok_load">The method that a box's OK button runs.</param>
/// <param name="cancel_load">The method that a box's Cancel button runs.</param>
public readonly record struct HqErrorResult(int err_type, string reason, string ok_load, string cancel_load);
