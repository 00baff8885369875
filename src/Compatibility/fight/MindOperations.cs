namespace Clankdown.Compatibility;

/// <summary>Older operations on the rival's mind.</summary>
public static class MindOperations
{
    extension(NewAIController mind)
    {
        public bool RipCondition()
        {
            mind.myAnimController.PerformRipOffOnQTESuccess();
            return true;
        }
    }
}
