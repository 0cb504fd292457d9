using Sideline;

namespace Zanra;

/// <content>What the match knows of this gauge, and what the match server says about it.</content>
public partial class Vimor
{
    private readonly VimorReady vimorReady = new();

    /// <summary>What was announced last.</summary>
    private bool alarmActivated;

    /// <summary>Announces that the special move can be used, or no longer can; each change once.</summary>
    public void SetVimorReady(bool value)
    {
        if (value == alarmActivated)
        {
            return;
        }

        alarmActivated = value;
        Character character = Get<Character>()!;
        vimorReady.charId = character.charID;
        vimorReady.onOff = value;
        GameManager.Current.chatHandler.Send(vimorReady);
        Character.user.OrNull()?.vimorReadyDelegate?.Invoke(character, value);
    }

    /// <summary>Takes over what the match server counts.</summary>
    public void SetGauge(float time, float gage, float actionGage) =>
        Log.WarnOnce("The match server sets special-move gauges, and there are none yet.");
}
