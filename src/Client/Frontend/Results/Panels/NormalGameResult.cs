using Sideline;

/// <summary>Shows one part of a result at a time: first the scores, then what they have earned.</summary>
public sealed class NormalGameResult : Component
{
    public GameResultBaseInfo ResultBaseInfo = null!;
    public GameResultHeroInfo ResultHeroInfo = null!;

    public enum EnumResultInfo
    {
        BaseInfo = 0,
        HeroInfo = 1,
        AddDetailInfo = 2,
    }

    public void ShowNormalGameResult(params object?[] args)
    {
        Object.Active = true;
        ShowNormalResultType(EnumResultInfo.BaseInfo);
    }

    public void ShowNormalResultType(EnumResultInfo part, params object?[] args)
    {
        OnHideAll();
        if (part == EnumResultInfo.HeroInfo)
        {
            ResultHeroInfo.ShowHeroInfo(args);
        }
        else if (part == EnumResultInfo.BaseInfo)
        {
            ResultBaseInfo.ShowBaseInfo(args);
        }
    }

    public void OnHideAll()
    {
        ResultBaseInfo.OnClose();
        ResultHeroInfo.OnHide();
        KoPOPWINMgr.ClosePOPWIN(new GameResultHeroAttributeAddDetailContext());
    }

    public void OnShowHeroInfo() => ShowNormalResultType(EnumResultInfo.HeroInfo);

    public void OnClose() => Object.Active = false;
}
