/// <summary>A coach and an assistant who go into a match together.</summary>
/// <param name="Number">Its number, from 1.</param>
/// <param name="Name">What the player calls it; may be empty.</param>
/// <param name="Coach">Who coaches.</param>
/// <param name="Assistant">Who assists.</param>
public sealed record MentorPage(int Number, string Name, int Coach, int Assistant);
