using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The window in which the player signs in for the day.</summary>
[OfAccount]
public sealed class PopSignUpWindowUI : View
{
    private const string TemplatePath
        = "assets/zanralobby/res2/prefabs/popsignupwindowui/PopSignUpWindowUI.prefab";

    private const int LastDay = 7;

    /// <summary>The day of the week's sign-in that is next, or that was today.</summary>
    public static int curDay;

    /// <summary>1 when the player has signed in today.</summary>
    public static int status;

    private static PopSignUpWindowUI? instance_;

    public SignSlot[] signSlots = [];
    public Touchable lastDaySignBtn = null!;

    /// <summary>The window, made when it is first asked for.</summary>
    public static PopSignUpWindowUI instance
        => instance_ = instance_.OrNull() ?? AssetBundleLoader.Copy<PopSignUpWindowUI>(TemplatePath);

    public static bool IsOpen => instance_ != null;

    public List<SignUpData> signUpList { get; private set; } = [];

    public void ShowSignUpInfo() => Ask(Http.GetSignInfo(Sid), Show);

    public void UpdateLastDayBtnStatus(int day)
        => lastDaySignBtn.Object.Active = lastDaySignBtn.Interactable = day == LastDay && status == 0;

    public void CloseWindow() => Object.Destroy();

    /// <summary>Signs in for today.</summary>
    public void SignUp(SignSlot cell) => Ask(
        Http.SignUp(Sid, curDay, err: cell.OnFailSignUp), cell.OnSuccessSignUp, cell);

    private void Show(JToken detail)
    {
        (curDay, status) = (detail.Int("day"), detail.Int("status"));
        signUpList = [.. detail.Items("sign_list").Zip(detail.Items("day_rewards"), (day, gifts) =>
        {
            RewardData.ParseRewardJsonList(gifts, out List<RewardData> rewards);
            return new SignUpData { day = day.Int("day"), rewards = rewards };
        })];
        foreach ((SignSlot cell, SignUpData day) in signSlots.Zip(signUpList))
        {
            cell.SetData(day);
        }

        UpdateLastDayBtnStatus(curDay);
    }
}
