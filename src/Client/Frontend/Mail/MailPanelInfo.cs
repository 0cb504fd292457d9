using Sideline;

/// <summary>The open mail, with what lies in it.</summary>
public sealed class MailPanelInfo : Component
{
    public Label mailTitle = null!;
    public Label mailSenderName = null!;

    /// <summary>Holds the text above the rewards.</summary>
    public ScrollView HasRewardObj = null!;
    public Label HasRewardMailContentLabel = null!;

    /// <summary>Holds the text of a mail without rewards.</summary>
    public ScrollView NoRewardObj = null!;
    public Label NoRewardMailContentLabel = null!;
    public Place uiGrid = null!;

    /// <summary>The resting cell that is copied for each reward.</summary>
    public MailInfoSlot infoSlot = null!;

    /// <summary>Seen while the rewards are not taken.</summary>
    public SceneObject RewardObj = null!;
    public Touchable ReceiveBtn = null!;
    public Touchable DeleteBtn = null!;

    public MailData? _Data { get; private set; }

    public void SetData(MailData mail)
    {
        (_Data, Object.Active) = (mail, true);
        UpdateUI();
    }

    /// <summary>Shows what has become of a mail, and leaves the player where he is in its text.</summary>
    public void ShowChange(MailData mail)
    {
        if (_Data?.mailID == mail.mailID)
        {
            _Data = mail;
            UpdateRewards(mail);
        }
        else
        {
            _Data = mail;
            UpdateUI();
        }
    }

    public void UpdateUI()
    {
        if (_Data is not { } mail)
        {
            return;
        }

        bool hasReward = mail.hasReward == 1;
        (HasRewardObj.Object.Active, NoRewardObj.Object.Active) = (hasReward, !hasReward);
        (HasRewardObj.Offset, NoRewardObj.Offset) = (default, default);
        HasRewardMailContentLabel.Text = NoRewardMailContentLabel.Text = mail.msg;
        mailTitle.Text = mail.title;
        string day = string.Format(
            Localization.Localize("DAY_BY_UTC9"), $"{TimeManager.GetConvertTime(mail.dt):yyyy.MM.dd}");
        mailSenderName.Text = $"{mail.sender}  ·  {day}";
        Utile.AddGridChild(uiGrid, infoSlot, mail.receivedRewards, (reward, cell) => cell.SetData(reward));
        UpdateRewards(mail);
    }

    /// <summary>Marks what has been taken. A mail can be thrown away once nothing lies in it.</summary>
    public void UpdateRewards(MailData mail)
    {
        uiGrid.Object.GetAllInChildren<MailInfoSlot>(inactiveToo: true).ForEach(cell => cell.Mark(mail.received == 1));
        RewardObj.Active = ReceiveBtn.Object.Active = mail.Waits;
        DeleteBtn.Object.Active = !mail.Waits;
    }

    public void OnReceiveMail()
    {
        if (_Data is { } mail)
        {
            ZanraGameMail.instance?.Receive(mail.mailID, ReceiveBtn);
            SceneData.LayoutOperation = "2013004";
        }
    }

    public void OnDelete()
    {
        if (_Data is { } mail)
        {
            ZanraGameMail.instance?.Delete(mail.mailID, DeleteBtn);
        }
    }
}
