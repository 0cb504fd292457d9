using Sideline;
using Zanra;
using Zanra.Network;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Against the computer every action begins in this program; online those of all others begin somewhere else, and only their
/// records come. What is said, heard and seen of them is the same.
/// </summary>
public sealed class SameShowTests : IDisposable, ISoundOutput
{
    /// <summary>Seconds in which the beginning of an action shows.</summary>
    private const double Beginning = 0.3;

    private readonly HeadlessMatch _match = new();
    private readonly HashSet<string> _show = [];

    private Character Rival => _match.Opponent;

    [Fact]
    public void WhatAnotherBeginsIsSaidHeardAndSeenAlikeWhoeverDecides()
    {
        _match.Begin(_match.User);
        _match.Engine.Audio.Output = this;
        foreach (SkillCommonTable.Row row in SkillCommonTable.GetRowList())
        {
            Rival.skill.GenerateZanraBehaviour((uint)row.skill_id, 1);
        }

        List<(CharacterState Record, string Show)> alone = [];
        foreach (ID action in Enum.GetValues<ID>().Distinct().Where(id => Rival.GetZanraBehaviour(id) is not null))
        {
            _match.Host.state.attackRemainTime = GameTime.ATTACK_DURATION;
            Rest();
            _match.GiveBall(_match.User);
            _show.Clear();
            Rival.GetZanraBehaviour(action)!.SetAnimationInventory(true);
            try { Rival.skill.ProcessZanraBehaviour(action); } catch (Exception e) { Console.WriteLine($"{action}: {e.Message}"); continue; }
            if (Rival.state.behaviour == action)
            {
                CharacterState record = WireForm.Copy(Rival.state);
                alone.Add((record, Watch()));
            }
        }

        MatchServer server = MatchServer.TakeOver(GameMode.MULTI_1ON1);
        Rival.charType = CharacterType.AI_REMOTE;
        List<string> differences = [];
        foreach ((CharacterState record, string show) in alone)
        {
            Rest();
            _show.Clear();
            (record.time, record.turn) = (GameTime.local, _match.Manager.state.turn);
            server.Say(Message.Channel.CHARACTER_SERVER(Rival.charID), record);
            string online = Watch();
            if (online != show)
            {
                differences.Add($"{record.behaviour}: alone {show}; online {online}");
            }
        }

        Assert.True(differences.Count == 0, string.Join('\n', differences));
    }

    void ISoundOutput.Start(SoundVoice voice) 
        => _show.Add(voice.Clip.Name.TrimEnd('_', '0', '1', '2', '3', '4', '5', '6', '7', '8', '9'));

    void ISoundOutput.Stop(SoundVoice voice)
    {
    }

    void ISoundOutput.Update(SoundVoice voice)
    {
    }

    public void Dispose() => _match.Dispose();

    private void Rest()
    {
        _match.Bench(_match.User, -6, 3);
        _match.Bench(Rival, 0, 6);
        _match.Play(1);
    }

    private string Watch()
    {
        _match.Play(Beginning);
        return string.Join(", ", _show.Order());
    }
}
