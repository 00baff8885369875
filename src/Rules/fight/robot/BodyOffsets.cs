using static Clankdown.Rules.eRobotCardName;

namespace Clankdown.Rules;

/// <summary>
/// How high a robot's node is, and how far above the floor its pelvis stops when it falls. The fight's camera looks at the node;
/// the picture of the robot always stands on the floor.
/// </summary>
static class BodyOffsets
{
    public static (float Height, float Fall) Of(eRobotCardName robot) => robot switch
    {
        bubbles => (0.16f, 0.18f),
        kawaii => (0.01f, 0.18f),
        hazmat => (0.05f, 0.25f),
        ghostface => (-0.12f, 0.25f),
        myrmillo => (0.02f, 0.25f),
        cryobot => (0.162f, 0.35f),
        depthcharge => (-0.06f, 0.3f),
        duhh => (-0.2f, 0.3f),
        dreadbot => (0.28f, 0.3f),
        jackhammer => (0.16f, 0.25f),
        decibella => (0.15f, 0.25f),
        skarnveld => (0.25f, 0.25f),
        brutalbarista => (0.22f, 0.2f),
        hanzo => (0.22f, 0.2f),
        secutor => (0.07f, 0.25f),
        ronin => (0.18f, 0.25f),
        forty4 => (0.16f, 0.25f),
        moreduhh => (-0.142f, 0.35f),
        stronghold => (0.2f, 0.25f),
        zerog => (0.15f, 0.25f),
        mrsmashy => (0.1f, 0.25f),
        razor => (0.1f, 0.25f),
        cyberlich => (0.27f, 0.25f),
        trigore => (0.12f, 0.25f),
        starfighter => (0.12f, 0.25f),
        derbygirl => (0.12f, 0.2f),
        psipunk => (0.04f, 0.25f),
        onslaught => (0.2f, 0.45f),
        kaotika => (0.01f, 0.2f),
        siegelord => (0.19f, 0.3f),
        deadeyes => (-0.12f, 0.25f),
        doubleduhh => (-0.22f, 0.25f),
        thraex => (0.23f, 0.25f),
        oyabun => (0.03f, 0.35f),
        khan => (0.21f, 0.25f),
        anubis => (0.31f, 0.2f),
        uhuru => (0.22f, 0.25f),
        tripocalypse => (0.16f, 0.25f),
        nojoke => (0.1f, 0.25f),
        shaoshi => (0.08f, 0.3f),
        obliterator => (0.2f, 0.45f),
        osiris => (0.034f, 0.45f),
        drakon => (0.19f, 0.45f),
        tyrant => (0.34f, 0.3f),
        redsun => (0.07f, 0.35f),
        _ => (0, 0.3f),
    };
}
