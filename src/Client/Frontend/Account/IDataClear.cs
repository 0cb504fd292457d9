/// <summary>Holds data that can be forgotten.</summary>
public interface IDataClear
{
    void Clear();
}
