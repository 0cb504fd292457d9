using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>A day of the week's sign-in. A click on today's signs in; on another it says how that day stands.</summary>
public sealed class SignSlot : Component
{
    private const int LastDay = 7;

    public Place Gifts = null!;
    public NewRewardItem rewardItem = null!;
    public Label dayLabel = null!;
    public SceneObject signedObj = null!;
    public SceneObject canSignObj = null!;

    public SignUpData data { get; private set; } = new();

    private static int Today => PopSignUpWindowUI.curDay;

    private static bool IsSigned => PopSignUpWindowUI.status == 1;

    public void SetData(SignUpData day)
    {
        data = day;
        Utile.AddChild(Gifts.Transform, rewardItem, day.rewards, (reward, cell) => cell.SetData(reward));
        UpdateUI();
    }

    public void UpdateUI()
    {
        dayLabel.Text = string.Format(Localization.Localize("SIGNUPINFO4"), data.day);
        signedObj.Active = data.day < Today || (data.day == Today && IsSigned);
        canSignObj.Active = data.day == Today && !IsSigned && data.day < LastDay;
    }

    public void OnClickSignUp() => CheckSignUp();

    public void CheckSignUp()
    {
        if (data.day == 0)
        {
            // The days have yet to come.
            return;
        }

        if (data.day == Today && !IsSigned)
        {
            PopSignUpWindowUI.instance.SignUp(this);
        }
        else if (KoPOPWINMgr.popWinList.Count == 0)
        {
            // The second press of a double click may come before the gifts are seen, and says nothing.
            Say(data.day == Today ? "SIGNUPINFO1" : data.day > Today ? "SIGNUPINFO2" : "SIGNUPINFO5");
        }
    }

    public void OnSuccessSignUp(JToken detail)
    {
        (PopSignUpWindowUI.curDay, PopSignUpWindowUI.status) = (detail.Int("day"), detail.Int("status"));
        Utile.ShowGifts(detail, "SIGNUPINFO3");
        UpdateUI();
        PopSignUpWindowUI.instance.UpdateLastDayBtnStatus(data.day);
    }

    /// <summary>The answer to the first press was lost, or midnight has passed since the days were shown.</summary>
    public void OnFailSignUp(string error)
    {
        PopSignUpWindowUI.instance.ShowSignUpInfo();
        if (error == "already_sign")
        {
            Say("SIGNUPINFO1");
        }
    }

    private void Say(string key) => KoPOPWindowUI.instance.ShowOk(Localization.Localize(key), Object);
}
