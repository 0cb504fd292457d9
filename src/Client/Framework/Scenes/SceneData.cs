/// <summary>
/// Reports to the back end where in the lobby a player was last; steps that only lay out a screen don't count.
/// </summary>
public static class SceneData
{
    private static readonly HashSet<string> operationList =
    [
        "2002001", "2002002", "2002003", "2002004", "2012004", "2012005", "2012006", "2013003", "2013004", "2013005",
        "2015002", "3001002",
    ];

    [OfAccount]
    private static string? _layoutOperation;

    /// <summary>The number of the last operation.</summary>
    public static string? LayoutOperation
    {
        get => _layoutOperation;
        set
        {
            _layoutOperation = value;
            if (!string.IsNullOrEmpty(value) && !operationList.Contains(value))
            {
                HttpModule.instance.LastOperation();
            }
        }
    }
}
