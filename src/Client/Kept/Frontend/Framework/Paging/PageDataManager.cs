/// <summary>A name that scripts know. Pages are filled by <see cref="PageManager"/>.</summary>
/// <typeparam name="T">What stands on the pages.</typeparam>
public class PageDataManager<T>;
