namespace Clankdown.Game;

/// <content>What the player's buffs do once they are used.</content>
public sealed partial class HUDScreen
{
    Node? _redBar;
    Node? _loot, _lootLanding;
    float _stolen;

    public void OnBuffStateChangedEvent(Buff buff)
    {
        Buff? own = BuffSystem.instance.GetActiveBuff();
        bool isOwn = own != null && buff.m_iIndex == own.m_iIndex && buff.m_eBuffType == own.m_eBuffType;
        if (isOwn && own!.state == Buff.BuffState.Active)
            Use(own);

        bool keepsStrings = !isOwn && own is { m_eBuffType: eBuffs.ELECTRIC_STRINGS, state: Buff.BuffState.Active };
        if (!keepsStrings && buff is { m_eBuffType: eBuffs.ELECTRIC_STRINGS, state: Buff.BuffState.Completed })
            HideElectric_stringsEffect();
    }

    /// <summary>Marks those rivals that cannot come in.</summary>
    public void ShowElectric_stringsEffect()
    {
        foreach (TagButton button in _opponentButtons)
            button.HasStrings = button.Index != Teams?.currentOpponenetIndex && CanFight(RobotType.OPPONENT, button.Index);
    }

    public void HideElectric_stringsEffect() => _opponentButtons.ForEach(button => button.HasStrings = false);

    /// <summary>The rival's health as it was bursts off its bar.</summary>
    public void ShowDiminisherEffect(float value)
    {
        if (_redBar == null || Opponent?.m_objHealthSystem is not { } health)
            return;

        _redBar.Get<Sprite>()?.Fill = health.GetHealthProgress();
        _redBar.Replay();
    }

    public void HideDiminisherEffect() => _redBar?.Rewind();

    /// <summary>All special points of the rival fly over to the player's robot.</summary>
    public void PlayThung_WaysAnimation()
    {
        if (Opponent?.specialMeter is not { } rival)
            return;

        _stolen = rival.specialPowerPoints;
        rival.DecreamentSPP(_stolen);
        if (_loot?.Get<TweenPosition>() is not { } way)
        {
            UpdatePlayerSPP_After_Steeling();
            return;
        }
        (way.From, way.To) = (GetSpBarPos(1), _lootLanding!.World);
        way.Finished = PlayTHung_Ways_WhitePathAnimation;
        _loot.Replay();
    }

    public void PlayTHung_Ways_WhitePathAnimation()
    {
        _loot!.On = false;
        _lootLanding!.Replay();
        UpdatePlayerSPP_After_Steeling();
    }

    /// <summary>They go to whoever stands in the ring by now.</summary>
    public void UpdatePlayerSPP_After_Steeling()
    {
        Player?.specialMeter?.Set_SPP_StealValue(_stolen);
        Player?.specialMeter?.IncrementSPP_OnThungWays();
    }

    void FindBuffEffects()
    {
        _redBar = Node.Search("TopRight")?.Search("redbar");
        _loot = Node.Search("BottomRight")?.Search("thung_ways_positionanim");
        _lootLanding = Node.Search("BottomLeft")?.Search("thung_ways_whitepatch");
        foreach (Node? effect in (ReadOnlySpan<Node?>)[_redBar, _loot, _lootLanding])
            effect?.On = false;
    }

    void Use(Buff buff)
    {
        if (Player is not { } robot)
            return;

        switch (buff.m_eBuffType)
        {
            case eBuffs.SP_OVERKILL:
                robot.ShowSP_OverKillEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DOUBLE_THREAT:
                robot.ShowDoyble_ThreatEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DIMINISHER when Opponent?.m_objHealthSystem is { } health:
                float damage = health.MaxHealth * buff.m_fAffectpercentage;
                ShowDiminisherEffect(damage);
                health.SetDamageInflicted(damage, eDamageType.lp_hp, false);
                robot.ShowDiminisherEffect();
                BuffSystem.instance.SetBuffCompleted(buff);
                break;
            case eBuffs.LETHAL_STRIKE:
                robot.specialMeter?.IncrementSPPToMax();
                robot.Showlethal_strikeEffect();
                BuffSystem.instance.SetBuffCompleted(buff);
                break;
            case eBuffs.ELECTRIC_STRINGS:
                Teams?.SetSwapTime(RobotType.OPPONENT, buff.m_fActiveTime);
                ShowElectric_stringsEffect();
                break;
            case eBuffs.THUG_WAYS:
                PlayThung_WaysAnimation();
                BuffSystem.instance.SetBuffCompleted(buff);
                robot.ShowThung_WaysEffect();
                break;
        }
    }
}
