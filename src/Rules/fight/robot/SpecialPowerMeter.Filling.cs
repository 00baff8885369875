namespace Clankdown.Rules;

/// <content>Two buffs fill the meter over the next steps: one completely, one with the rival's points.</content>
public sealed partial class SpecialPowerMeter
{
    const int FillingSteps = 50;
    const float LeastSteal = 10;

    /// <summary>The buff "Lethal Strike" is filling the meter to its top.</summary>
    public bool IsFillingUp;

    /// <summary>The buff "Thug Ways" is adding the points that it has taken from the rival.</summary>
    public bool IsTakingStolen;

    /// <summary>Points per step.</summary>
    public float spp_incremnt_value;

    /// <summary>Stolen points that have not been added yet.</summary>
    public float SPP_Steal_Value;

    int _stepsToFill;

    public void IncrementSPPToMax()
    {
        spp_incremnt_value = (max_spp - specialPowerPoints) / FillingSteps;
        _stepsToFill = FillingSteps + 1;        // one more than needed, because of rounding
        IsFillingUp = true;
    }

    public void Set_SPP_StealValue(float points)
    {
        SPP_Steal_Value = points;
        float step = points / FillingSteps;
        spp_incremnt_value = step > 1 ? step : LeastSteal;
    }

    public void IncrementSPP_OnThungWays() => IsTakingStolen = true;

    internal void TakeStolen(float points)
    {
        Set_SPP_StealValue(points);
        IncrementSPP_OnThungWays();
    }

    void StepFilling()
    {
        if (!IsFillingUp)
            return;

        SpecialPowerPoints += spp_incremnt_value;
        _stepsToFill--;
        IsFillingUp = specialPowerPoints < max_spp && _stepsToFill > 0;
    }

    void StepStealing()
    {
        if (!IsTakingStolen)
            return;

        SPP_Steal_Value -= spp_incremnt_value;
        if (SPP_Steal_Value <= 0)
        {
            spp_incremnt_value += SPP_Steal_Value;
            IsTakingStolen = false;
        }
        SpecialPowerPoints += spp_incremnt_value;
    }
}
