namespace Zanra;

/// <summary>Whether a feature is on in this edition of the game. The table is asked once.</summary>
[Unpatchable]
public static class VersionControl
{
    private static readonly bool[] m_VersionControl = new bool[(int)VersionControlEnum.count];
    private static readonly Dictionary<string, VersionControlEnum> m_mapStringToEnumTable = new(StringComparer.Ordinal);
    private static bool m_bInitialized;

    /// <summary>Reads every switch from the table.</summary>
    public static void InitailzeVersionControl()
    {
        m_mapStringToEnumTable.Clear();
        for (VersionControlEnum feature = VersionControlEnum.INVALID_VERSION; feature < VersionControlEnum.count;
            feature++)
        {
            m_mapStringToEnumTable.Add(feature.ToString(), feature);
            m_VersionControl[(int)feature] = VersionControlTable.Find_VERSION_TYPE(feature.ToString())?.CHN ?? false;
        }

        m_bInitialized = true;
    }

    /// <summary>Whether a feature is on.</summary>
    public static bool CheckVersion(VersionControlEnum _versionEnum)
    {
        InitializeOnce();
        return _versionEnum is > VersionControlEnum.INVALID_VERSION and < VersionControlEnum.count
            && m_VersionControl[(int)_versionEnum];
    }

    /// <summary>Whether the feature of a name is on.</summary>
    public static bool CheckVersion(string _versionString) => CheckVersion(GetEnumByString(_versionString));

    /// <summary>The feature of a name; the invalid one when there is none.</summary>
    public static VersionControlEnum GetEnumByString(string _versionString)
    {
        InitializeOnce();
        return m_mapStringToEnumTable.GetValueOrDefault(_versionString);
    }

    private static void InitializeOnce()
    {
        if (!m_bInitialized)
        {
            InitailzeVersionControl();
        }
    }
}
