/*
 * Asks how the reward stands, shows it, and counts down the seconds that remain. The query and the
 * taking both end in Show, which sets gift, button and text from the reply and starts Wait when
 * result is above 1. Once Wait has run out it asks again, so the button appears on the server's
 * word and not on the local count's.
 */
using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The reward for some minutes in the game, once a day.</summary>
public sealed class TimedLoginActivity : ActivityPage
{
    private const int CanBeTaken = 1;

    public NewRewardItem Gift = null!;

    /// <summary>Says how long it is still to be waited for, or that it was taken.</summary>
    public Label Status = null!;
    public Touchable TakeButton = null!;

    private Routine? _waiting;

    private static string Sid => UsersDataManager.instance.playUserData.sid;

    public void ShowTimedLogin()
    {
        Appear();
        TakeButton.Object.Active = false;
        View.Of(this)?.Ask(HttpModule.instance.GetLimitLoginRewardsInfo(Sid), Show);
    }

    public void Take() => View.Of(this)?.Ask(
        HttpModule.instance.GetLimitLoginRewards(Sid),
        detail =>
        {
            Utile.ShowGifts(detail);
            Show(detail);
        },
        TakeButton);

    private void Show(JToken detail)
    {
        RewardData.ParseRewardJsonList(detail.Field("config").Field("limit_rewards"), out List<RewardData> rewards);
        Gift.SetData(rewards[0]);
        int result = detail.Int("result");
        TakeButton.Object.Active = result == CanBeTaken;
        Status.Text = result == 0 ? Localization.Localize("QUESTS_TAKEN") : "";
        // Ends the countdown of an earlier reply, or two of them would write to Status in turn.
        _waiting?.Stop();
        if (result > CanBeTaken)
        {
            _waiting = Run(Wait(detail.Long("remain")));
        }
    }

    private IEnumerator Wait(long seconds)
    {
        for (; seconds > 0; seconds--)
        {
            // 125 seconds read 2:05, and 3600 read 60:00.
            Status.Text = $"{seconds / 60}:{seconds % 60:d2}";
            yield return Sideline.Wait.Seconds(1);
        }

        ShowTimedLogin();
    }
}
