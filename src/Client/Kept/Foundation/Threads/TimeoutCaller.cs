/// <summary>Told that a time-out has passed, on another thread than the one that began the wait.</summary>
public delegate void TimeoutCaller(object? userdata);
