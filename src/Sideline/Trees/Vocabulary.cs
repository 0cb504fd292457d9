using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;

namespace Sideline.Trees;

/// <summary>The names that the trees of one class of agents may use.</summary>
/// <param name="agent">The agent, as its own class.</param>
internal sealed class Vocabulary(Expression agent)
{
    private const BindingFlags OfObjects = BindingFlags.Public | BindingFlags.Instance;
    private const BindingFlags OfClasses = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    /// <summary>Whose members a name without a dot before it means.</summary>
    public Expression Agent => agent;

    /// <summary>The class that the agent lets its trees ask under this name.</summary>
    public Type? Class(string name)
        => agent.Type.GetCustomAttributes<AsksAttribute>().FirstOrDefault(asks => asks.Type.Name == name)?.Type;

    /// <summary>The members of an object, or with no object the static ones of a class.</summary>
    public IEnumerable<MemberInfo> Members(Expression? owner, Type type)
        => owner == agent
            ? type.GetMembers(OfObjects).Where(member => member.DeclaringType?.IsSubclassOf(typeof(Agent)) == true)
                .Concat(typeof(Functions).GetMethods(BindingFlags.Public | BindingFlags.Static))
            : type.GetMembers(owner is null ? OfClasses : OfObjects);

    /// <summary>What every tree can calculate, under the names that trees write.</summary>
    private static class Functions
    {
        public static Vector3 position(float x, float y, float z) => new(x, y, z);

        public static float distance(Vector3 from, Vector3 to) => Vector3.Distance(from, to);

        /// <summary>The point so many metres from one position on the level way to another.</summary>
        public static Vector3 toward(Vector3 from, Vector3 to, float metres)
        {
            Vector3 way = (to - from) with { Y = 0 };
            return (way == Vector3.Zero ? from : from + (Vector3.Normalize(way) * metres)) with { Y = 0 };
        }

        public static float random(float from, float to) => Chance.Play.Range(from, to);
    }
}
