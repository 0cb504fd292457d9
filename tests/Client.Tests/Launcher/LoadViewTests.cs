using Quorra;
using Sideline;

public sealed class LoadViewTests
{
    [Theory]
    [InlineData(NotiConst.UnpackedNeed, "unpacking", "unpacking", "Done")]
    [InlineData(NotiConst.UpdateDownload, "a.bd", "", "Done")]
    [InlineData(NotiConst.UpdateProgressValue, 0.001f, "", "1%")]
    [InlineData(NotiConst.UnpackedProgressValue, 0.999f, "", "100%")]
    [InlineData(NotiConst.LoadTotalBytes, "524288", "", "25%")]
    [InlineData(NotiConst.UpdateProgress, "9 kB/s", "2.00", "Done")]
    public void A_message_moves_the_line_or_the_percentage(string name, object body, string line, string percentage)
    {
        using TestGame game = new();
        Ko.LocalUserData.language = Ko.Language.ENG;
        GameManager.Instance!.fileTotal = 2 << 20;
        static Label Line() => new SceneObject("Line").Add<Label>();
        LoadView view = new SceneObject("Load").Add<LoadView>(
            made => (made.txt_loadInfo, made.txt_slideProcess, made.txt_loadTip) = (Line(), Line(), Line()));
        AppFacade.Instance.SendMessageCommand(name, body);
        game.Engine.Step();
        Assert.Equal(percentage, view.txt_slideProcess!.Text);
        Assert.Contains(line, view.txt_loadInfo!.Text);
        Assert.Equal(line == "", view.txt_loadInfo.Text == "");
    }
}
