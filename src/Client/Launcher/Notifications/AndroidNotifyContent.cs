/// <summary>A reminder as the device takes it.</summary>
public sealed record AndroidNotifyContent(int delaySeconds, string title, string content, string ticker, int block);
