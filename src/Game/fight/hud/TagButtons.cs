namespace Clankdown.Game;

/// <summary>A team as buttons: the robot in the ring, and below it the bench. Pressing one of the player's bench tags it in, at once or at the next possible moment.</summary>
sealed class TagButtons
{
    readonly TagTeamController _fight;
    readonly TagTeam _team;
    readonly Node _corner;

    /// <summary>In the order in which they are seen: the robot in the ring first, then the bench.</summary>
    readonly List<TagButton> _buttons = [];

    public TagButtons(TagTeamController fight, TagTeam team, Node corner)
    {
        _fight = fight;
        _team = team;
        _corner = corner;
        bool isPlayers = team == fight.Players;
        string side = isPlayers ? "player" : "opponent";
        AnimationController[] robots = [team.Fighter, .. team.Robots.Where(robot => robot != team.Fighter)];       // the first one of the team may sleep
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            Node node = corner[$"{side}_{i + 1}_btn"];
            node.On = i < robots.Length;
            if (node.On)
                _buttons.Add(new TagButton(node, robots[i], isPlayers ? Press : null));
        }
    }

    public void Step()
    {
        if (_buttons[0].Index != _team.Current)
            Exchange();
        foreach (TagButton button in _buttons)
            button.Step(_fight);
    }

    public void TakeKeys(Input input)
    {
        for (int place = 1; place < _buttons.Count; place++)
            if (input.Pressed(FightKeys.Bench[place - 1]))
            {
                Press(_buttons[place]);
                return;
            }
    }

    void Press(TagButton button)
    {
        if (!_fight.Input.Allows(PlayerMoves.Tag))
        {
            RingSounds.Refuse();
            return;
        }
        if (!_fight.IsAvailable(button.Index))
            return;
        if (_fight.IsSwapLocked(RobotType.PLAYER))
        {
            ShowWhyBenchIsShut();
            return;
        }

        _fight.SetPendingSwapIndex(button.Index);
        if (_fight.IsTagWaiting)
            button.Flash();
    }

    /// <summary>Hides the bench until the first fight explains it.</summary>
    public void HideForLesson() => _buttons.Skip(1).ToList().ForEach(button => button.HideForLesson());

    public void Introduce() => _buttons.Skip(1).ToList().ForEach(button => button.Appear());

    /// <summary>With each tag, two buttons swap places.</summary>
    void Exchange()
    {
        TagButton old = PutFirst();
        old.ExchangeWith(_buttons[0]);
        foreach (TagButton button in _buttons)
            button.BeginLock(_team.LockSeconds);
        if (_team != _fight.Players)
            return;

        if (!_team.Robots[old.Index].IsAlive)
            Sounds.Play("X5_sfx_tag_out_sound");
        else
            RingSounds.PlayTag();
    }

    void ShowWhyBenchIsShut()
    {
        float seconds = _fight.bAutoTagInTagOut ? _fight.auto_tag_time_sec - _fight.temp_tag_sec : _team.LockSeconds;
        Node why = _corner["bench_shut"];
        why.Own<Label>().Text = string.Format(Texts.Of("bench_shut"), Math.Max(1, MathF.Ceiling(seconds)));
        why.Replay();
    }

    /// <summary>Moves the button of the robot in the ring to the front. Returns the one that was there.</summary>
    TagButton PutFirst()
    {
        int place = _buttons.FindIndex(button => button.Index == _team.Current);
        (_buttons[0], _buttons[place]) = (_buttons[place], _buttons[0]);
        return _buttons[place];
    }
}
