using Config;

public class RecordTests
{
    [Fact]
    public void Hand_worked_bytes_are_a_table_and_the_build_writes_the_same()
    {
        byte[] plain = [1, 0, 1, 0, 0, 0, 1, 0x6D, 0, 2, 0x68, 0x69];

        QuickMessage.Load(new BinaryReader(new MemoryStream([.. plain, 9, 9])));

        Assert.Equal([new QuickMessage(1, "m", "", "hi")], QuickMessage.configs);
        Assert.Equal(plain, RecordFile.Scramble(RecordFile.Write(QuickMessage.configs)));
        Assert.NotEqual(plain, RecordFile.Write(QuickMessage.configs));
        Assert.Equal(5, RecordFile.Scramble([1, 2, 3, 4, 5])[4]);
    }

    [Fact]
    public void Lists_nested_records_and_unnamed_numbers_keep_their_order()
    {
        byte[] card =
        [
            1, 0, 1, 0x61, 0, 2, 0, 0, 0, 30, 0, 0, 0, 7, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 5, 0, 0, 0,
            0, 0, 1, 0, 28, 0, 0, 0, 1, 0, 0, 0, 2, 0, 0, 0, 3, 0, 0, 0, 0, 0,
        ];

        MonthCard.Load(new BinaryReader(new MemoryStream(card)));

        MonthCard read = MonthCard.GetConfigByID(MonthCard.ID.big)!;
        Assert.Same(read, MonthCard.GetConfigByName("a"));
        Assert.Equal((30, 7, 5), (read.price, read.day, read.left_day));
        Assert.Equal([new Config.RewardItem((RewardType)28, 1, 2, 3)], read.first_day_reward);
        Assert.Empty(read.per_day_reward);
        for (int length = 0; length < card.Length; length++)
        {
            Assert.Throws<EndOfStreamException>(
                () => MonthCard.Load(new BinaryReader(new MemoryStream(card[..length]))));
        }
    }

    [Fact]
    public void Every_group_loads_from_the_built_content_once_until_it_is_unloaded()
    {
        using TestGame game = new();
        List<TrainingBook> books = TrainingBook.configs;
        Array.ForEach(Enum.GetValues<Loader.Group>(), Loader.LoadGroup);
        Assert.Equal((288, 10 * Config.CharacterData.configs.Count), (books.Count, TrainingLevel.configs.Count));
        Assert.Equal(30154, TrainingBook.GetConfigByName("l24")?.id);
        Assert.Null(Config.CharacterData.QC.Moss);
        Config.CharacterData.LinkConfig();
        Assert.Equal("C", Config.CharacterData.QC.Moss?.position);

        books.RemoveAt(0);
        Loader.LoadGroup(Loader.Group.TrainingBook);
        Assert.Equal(287, books.Count);
        Loader.UnloadGroup(Loader.Group.TrainingBook);
        Assert.Empty(books);
        Loader.LoadGroup(Loader.Group.TrainingBook);
        Assert.Equal(288, books.Count);
    }

    [Fact]
    public void A_group_that_failed_is_tried_again()
    {
        using PackedGame game = new PackedGame().Text(RecordFile.Folder + "UserExp.bytes", "\u0002\0").Start();

        Assert.Throws<EndOfStreamException>(() => Loader.LoadGroup(Loader.Group.UserExp));

        Assert.False(Loader.IsGroupLoaded(Loader.Group.UserExp));
        Assert.Throws<EndOfStreamException>(() => Loader.LoadGroup(Loader.Group.UserExp));
    }
}
