namespace Clankdown.Compatibility;

/// <summary>Gives the surfaces of its node a clock that runs from 0 to 1, over and over.</summary>
public sealed class ShaderTime : Component
{
    public float ScrollRate { get; set; } = 1;
    public string ScrollVarName { get; set; } = "_ShaderTime";

    protected override void OnStep()
    {
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            material.Values[ScrollVarName] = new((float)(Clock.Game.Now * ScrollRate % 1));
    }
}
