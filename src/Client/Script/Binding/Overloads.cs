using System.Linq.Expressions;
using System.Reflection;

/// <summary>
/// The methods of one name, of which a script's arguments choose the one that they fit best. A generic method takes
/// its classes as first arguments; what a method writes to its parameters comes back as further results.
/// </summary>
internal sealed class Overloads(string name, IEnumerable<MethodBase> methods)
{
    private readonly Form[] _forms = [.. methods.Select(method => new Form(method))];
    private readonly Dictionary<MethodBase, Form> _closed = [];

    public object?[] Call(object? self, object?[] values)
    {
        (Form? Form, int Skipped, int Fit) best = default;
        foreach (Form open in _forms)
        {
            if (Close(open, values) is { } form && form.Fit(values.AsSpan(open.ClassCount)) is int fit
                && fit > best.Fit)
            {
                best = (form, open.ClassCount, fit);
            }
        }

        return best.Form?.Call(self, values.AsSpan(best.Skipped))
            ?? throw new LuaScriptException(
                $"{name} does not take ({string.Join(", ", values.Select(ScriptArgument.Describe))}).");
    }

    private Form? Close(Form open, object?[] values)
    {
        if (open.ClassCount == 0)
        {
            return open;
        }

        Type[] classes = [.. values.Take(open.ClassCount).OfType<Type>()];
        if (classes.Length < open.ClassCount)
        {
            return null;
        }

        MethodInfo method = ((MethodInfo)open.Method).MakeGenericMethod(classes);
        return _closed.TryGetValue(method, out Form? known) ? known : _closed[method] = new Form(method);
    }

    private sealed class Form(MethodBase method)
    {
        // More than all the parameters that a method could leave to their defaults.
        private const int Unit = 32;

        private readonly ParameterInfo[] _parameters = method.GetParameters();
        private readonly Type? _rest = method.GetParameters() is [.., { } last]
            && last.IsDefined(typeof(ParamArrayAttribute))
            ? last.ParameterType.GetElementType()
            : null;

        private Func<object?, object?[], object?>? _invoke;

        public MethodBase Method => method;

        public int ClassCount { get; } = method.IsGenericMethodDefinition ? method.GetGenericArguments().Length : 0;

        /// <summary>How well values fit: 0 for not at all.</summary>
        public int Fit(ReadOnlySpan<object?> values)
        {
            int total = Unit;
            int taken = 0;
            foreach (ParameterInfo parameter in _parameters)
            {
                if (parameter.IsOut)
                {
                    continue;
                }

                bool isRest = IsRest(parameter, values[taken..]);
                int count = isRest ? values.Length - taken : Math.Min(1, values.Length - taken);
                if (count == 0 && !isRest && !parameter.IsOptional)
                {
                    return 0;
                }

                total -= isRest || count == 0 ? 1 : 0;
                foreach (object? value in values.Slice(taken, count))
                {
                    int fit = ScriptArgument.Fit(value, isRest ? _rest ?? typeof(object) : TypeOf(parameter));
                    if (fit == 0)
                    {
                        return 0;
                    }

                    total += fit * Unit;
                }

                taken += count;
            }

            return taken == values.Length ? total : 0;
        }

        public object?[] Call(object? self, ReadOnlySpan<object?> values)
        {
            object?[] arguments = new object?[_parameters.Length];
            foreach (ParameterInfo parameter in _parameters)
            {
                if (IsRest(parameter, values))
                {
                    arguments[^1] = ScriptArgument.ToArray(values.ToArray(), _rest ?? typeof(object));
                }
                else if (values.IsEmpty || parameter.IsOut)
                {
                    arguments[parameter.Position] = parameter.HasDefaultValue ? parameter.DefaultValue : null;
                }
                else
                {
                    arguments[parameter.Position] = ScriptArgument.Convert(values[0], TypeOf(parameter));
                    values = values[1..];
                }
            }

            object? result = (_invoke ??= MakeInvoker())(self, arguments);
            List<object?> results = method is MethodInfo { ReturnType: { } type } && type == typeof(void)
                ? []
                : [result];
            foreach (ParameterInfo parameter in _parameters)
            {
                if (parameter.ParameterType.IsByRef && !parameter.IsIn)
                {
                    results.Add(arguments[parameter.Position]);
                }
            }

            return [.. results];
        }

        /// <summary>What a script has to give: a text stands for a span of characters.</summary>
        private static Type TypeOf(ParameterInfo parameter)
        {
            Type type = parameter.ParameterType;
            return type == typeof(ReadOnlySpan<char>) ? typeof(string)
                : type.IsByRef ? type.GetElementType() ?? type
                : type;
        }

        private bool IsRest(ParameterInfo parameter, ReadOnlySpan<object?> left)
            => _rest is not null && parameter.Position == _parameters.Length - 1
                && !(left is [{ } only] && parameter.ParameterType.IsInstanceOfType(only));

        private Func<object?, object?[], object?> MakeInvoker()
        {
            const BindingFlags Bare = BindingFlags.DoNotWrapExceptions;
            return method switch
            {
                ConstructorInfo constructor => (_, arguments) => constructor.Invoke(Bare, null, arguments, null),
                MethodInfo info when info.ReturnType.IsByRefLike
                    || _parameters.Any(one => one.ParameterType.IsByRefLike)
                    => CompileWithSpans(info),
                _ => (self, arguments) => method.Invoke(self, Bare, null, arguments, null),
            };
        }

        /// <summary>Reflection cannot hand over a span. One that comes back becomes an array.</summary>
        private Func<object?, object?[], object?> CompileWithSpans(MethodInfo info)
        {
            ParameterExpression self = Expression.Parameter(typeof(object));
            ParameterExpression arguments = Expression.Parameter(typeof(object[]));
            Expression call = Expression.Call(
                info.IsStatic ? null : Expression.Convert(self, info.DeclaringType ?? typeof(object)),
                info,
                _parameters.Select(parameter => Expression.Convert(
                    Expression.Convert(
                        Expression.ArrayIndex(arguments, Expression.Constant(parameter.Position)), TypeOf(parameter)),
                    parameter.ParameterType)));
            Expression result = call.Type == typeof(void)
                ? Expression.Block(call, Expression.Constant(null))
                : Expression.Convert(
                    call.Type.IsByRefLike ? Expression.Call(call, "ToArray", null) : call, typeof(object));
            return Expression.Lambda<Func<object?, object?[], object?>>(result, self, arguments).Compile();
        }
    }
}
