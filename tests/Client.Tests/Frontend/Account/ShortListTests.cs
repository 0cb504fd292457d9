using Sideline;

public sealed class ShortListTests : IDisposable
{
    private readonly GameProcess _game = new();
    private readonly Place _grid;
    private readonly RewardItem _cell;

    public ShortListTests()
    {
        AppFacade.Instance.StartUp();
        _grid = new SceneObject("Grid").Add<Place>(place => (place.Columns, place.Gap) = (2, 8));
        _cell = AssetBundleLoader.Copy<RewardItem>("Assets/Kit/Reward.template");
    }

    private IEnumerable<string?> Shown
        => _grid.Object.GetAllInChildren<RewardItem>().Select(item => item.RewardCountLabel?.Text);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_grid_keeps_its_cells_for_a_shorter_list_and_is_as_high_as_its_lines()
    {
        Fill(10, 2000, 30);
        Assert.Equal(["10", "2,000", "30"], Shown);
        Assert.Equal(92 + 8 + 92, _grid.Height?.Units);
        Assert.All(_grid.Object.GetAllInChildren<RewardItem>(), item => Assert.NotNull(item.RewardBox?.Drawing));

        Fill(5);
        Assert.Equal(["5"], Shown);
        Assert.Equal((3, 92), (_grid.Object.Children.Length, _grid.Height?.Units));

        Fill();
        Assert.Empty(Shown);
        Assert.Empty(_game.Problems);
    }

    private void Fill(params int[] coins)
    {
        List<RewardData> rewards = [.. coins.Select(amount => new RewardData(REWARDTYPE.COIN, 0, amount))];
        Utile.AddGridChild(_grid, _cell, rewards, (reward, item) => item.SetData(reward), needChangeDelta: true);
        _game.Play(0.1);
    }
}
