/// <summary>Hands the steps of a view to its script. Whether the script has a step is asked only once.</summary>
internal sealed class ScriptSteps
{
    private readonly Dictionary<string, bool> _isThere = [];

    public void Forward(LuaTarget? target, string name)
    {
        if (target == null)
        {
            return;
        }

        if (!_isThere.TryGetValue(name, out bool isThere))
        {
            _isThere[name] = isThere = target.HasMethod(name);
        }

        if (isThere)
        {
            target.InvokeLuaMethod(name);
        }
    }
}
