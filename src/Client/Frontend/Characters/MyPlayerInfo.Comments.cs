using Newtonsoft.Json.Linq;
using Sideline;

/// <content>What players say of him. Whoever reads it can like it, and say something himself.</content>
public sealed partial class MyPlayerInfo
{
    public List<HotEvaluationSlot> hotSlots = [];

    /// <summary>Says that nobody has said anything.</summary>
    public SceneObject noTipObj = null!;
    public InputField Words = null!;
    public Button Send = null!;

    private string Character => $"{Order?.charid}";

    public void AskComments()
    {
        noTipObj.Active = false;
        Words.Text = "";
        UpdateHotEvaluation();
        Ask(Http.GetEvaluationInfo(Sid, Character), ShowComments);
    }

    /// <summary>Hides what was said of another.</summary>
    public void UpdateHotEvaluation() => hotSlots.ForEach(slot => slot.Object.Active = false);

    /// <summary>Sends what the player has written. If the back end refuses it, it stays to be changed.</summary>
    public void OnSend()
    {
        if (string.IsNullOrWhiteSpace(Words.Text))
        {
            CommonFunc.ShowFloatEffect(Localization.Localize("COMMENTS_HINT"));
            return;
        }

        if (!CommonFunc.CheckMessage(Words.Text))
        {
            return;
        }

        Ask(Http.SendEvaluation(Sid, Character, Words.Text), detail =>
        {
            Words.Text = "";
            ShowComments(detail);
        }, asker: Send);
    }

    /// <summary>Likes a comment, or likes it no more.</summary>
    public void Praise(EvaluationInfo comment, Component asker)
        => Ask(Http.PraiseEvaluation(Sid, Character, $"{comment.id}"), ShowComments, asker);

    private void ShowComments(JToken detail)
    {
        List<EvaluationInfo> comments = [.. detail.Items("evaluation_list").Select(EvaluationInfo.Read)];
        noTipObj.Active = comments.Count == 0;
        UpdateHotEvaluation();
        foreach ((HotEvaluationSlot slot, EvaluationInfo comment) in hotSlots.Zip(comments))
        {
            slot.Object.Active = true;
            slot.SetData(comment);
        }
    }
}
