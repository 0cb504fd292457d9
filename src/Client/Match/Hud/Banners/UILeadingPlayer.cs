using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Announces who leads in points, rebounds and so on.</summary>
public partial class UILeadingPlayer : Component
{
    public Label nickName = null!;

    /// <summary>What he leads in.</summary>
    public Label descriptionDetails = null!;

    /// <summary>How many he has.</summary>
    public Label descriptionPoints = null!;

    public DrawingView positionImage = null!;
    public DrawingView portrait = null!;

    /// <summary>Seconds from a motion's request to the motion that it asks for: how long the banner stays.</summary>
    public float time = 4;

    /// <summary>The heads by the ids of the character table.</summary>
    public readonly Dictionary<int, Drawing?> spriteBundles = [];

    private const string Count = "{0}";

    private Routine? _pending;

    public Animator? animator => Get<Animator>();

    public bool Initialize(List<Character> characters)
    {
        Object.Active = false;
        foreach (Character character in characters)
        {
            if (character.table is { } row && !spriteBundles.ContainsKey(row.id))
            {
                spriteBundles[row.id] = PlayerIcons.HeadOf(character);
            }
        }

        return true;
    }

    /// <summary>Shows a leader. A banner that is up already only changes what it says.</summary>
    public void Show(GameAnalyzer.LeadPlayerData? data)
    {
        if (data?.character is not { } leader || GameModeHelper.isNotMainMode)
        {
            return;
        }

        Object.Active = true;
        animator?.Enabled = true;
        nickName.Text = Markup.Plain(leader.nickName ?? "");
        if (KeyOf(data.pointType) is not { } key)
        {
            return;
        }

        Describe(Localization.Localize(key), data.points);
        positionImage.Drawing = PlayerIcons.PositionOf(leader);
        portrait.Outfit = leader.team;
        portrait.Override = spriteBundles.GetValueOrDefault(leader.table?.id ?? 0);
    }

    public void Stop()
    {
        _pending?.Stop();
        animator?.Enabled = false;
        Object.Active = false;
    }

    /// <summary>Called by a motion of the banner: plays a state when the time is over.</summary>
    public void aniEvent(string aniNameStr)
    {
        _pending?.Stop();
        _pending = Run(Animation(aniNameStr));
    }

    public IEnumerator Animation(string aniNameStr)
    {
        yield return Wait.Seconds(time);
        animator?.Play(aniNameStr);
    }

    private static string? KeyOf(GameAnalyzer.PointType type) => type switch
    {
        GameAnalyzer.PointType.Score => "broadcasting_Point",
        GameAnalyzer.PointType.Rebound => "broadcasting_Rebound",
        GameAnalyzer.PointType.Steal => "broadcasting_Steal",
        GameAnalyzer.PointType.Block => "broadcasting_Block",
        GameAnalyzer.PointType.Assist => "broadcasting_Assist",
        _ => null,
    };

    private void Describe(string text, uint points)
    {
        int written = text.IndexOf(@"\n", StringComparison.Ordinal);
        int split = written >= 0 ? written : text.IndexOf('\n');
        if (split >= 0)
        {
            descriptionDetails.Text = text[..split];
        }

        int count = text.IndexOf(Count, StringComparison.Ordinal);
        descriptionPoints.Text = (count >= 0 ? text[count..] : Count).Replace(Count, $"{points}");
    }
}
