using Sideline;

namespace Zanra;

/// <summary>Tells an animator that several people share whose it is: the object "NPC03" has the "Index" 3.</summary>
public partial class NPCStateMachineBehaviour : Component
{
    /// <summary>For states to call when they are entered.</summary>
    public void OnStateEnter()
    {
        if (int.TryParse(Object.Name.Replace("NPC", "").Replace("0", "").Replace("(Clone)", ""), out int index))
        {
            Get<Animator>()?.SetInteger("Index", index);
        }
    }
}
