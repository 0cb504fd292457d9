/// <summary>Patchable only through its base class, with overloads that are not numbered as they are written.</summary>
public sealed class PatchedHeir : Patched
{
    [Overload(1)]
    public string Name() => "heir";

    public string Name(int number) => $"heir {number}";
}
