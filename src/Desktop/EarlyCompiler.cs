using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Quarnel.Desktop.Interface;
using Quarnel.Engine;

namespace Quarnel.Desktop;

/// <summary>
/// Compiles all of the game's code beside its first moments. Otherwise each method waits for its first use, and whatever
/// happens for the first time in a battle stops it for a moment. Lists, queries and waits exist once for all objects, but anew
/// for each kind of value: those are found by following the calls.
/// </summary>
public sealed class EarlyCompiler
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>So many calls deep into libraries: queries lead on to other queries without end.</summary>
    private const int Deepest = 4;

    /// <summary>The runtime counts 30.</summary>
    private const int CallsUntilMadeFast = 40;

    private readonly Assembly[] _assemblies;
    private readonly HashSet<(nint Method, nint Type)> _seen = [];
    private readonly HashSet<Type> _comparers = [];
    private readonly Queue<(MethodBase Method, int Depth)> _waiting = [];

    private EarlyCompiler(Assembly[] assemblies) => _assemblies = assemblies;

    /// <param name="prepare">what else the game can get done ahead, on any thread</param>
    public static void Run(Action prepare, params Assembly[] game) =>
        new EarlyCompiler([typeof(FrameLoop).Assembly, typeof(GameWindow).Assembly, .. game]).TryCompile(prepare);

    private static bool HasValues(Type[] filling) => Array.Exists(filling, static it => it.IsValueType);

    /// <summary>The runtime's own libraries come compiled, but for what depends on the processor.</summary>
    private static bool IsReadyMade(Type type) =>
        type.Assembly.FullName!.StartsWith("System.", StringComparison.Ordinal) && type.Namespace != "System.Numerics";

    private static bool IsForPlayers(Type type) => type.Namespace != "Quarnel.Gallery";

    private static MethodBase[] MethodsOf(Type type) => [.. type.GetMethods(Own), .. type.GetConstructors(Own)];

    private static Type[] FillingOf(MethodBase method) =>
        [.. method.DeclaringType!.GenericTypeArguments, .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    /// <summary>
    /// The first angle takes several milliseconds, deep inside the runtime. So does the first one after enough of them, when
    /// that code has been made fast: it leads elsewhere.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoOptimization)]
    private static void UseAngles()
    {
        for (var i = 0; i < CallsUntilMadeFast; i++)
            _ = Quaternion.CreateFromYawPitchRoll(1f, 2f, 3f) * Quaternion.CreateFromYawPitchRoll(0.1f, 0.1f, 0.1f);
    }

    /// <summary>The first cancelled wait and the first errand take as long.</summary>
    private static void UseWhatCallsDontShow()
    {
        SpriteAtlas.WakeHelper();
        try
        {
            new CancellationToken(canceled: true).ThrowIfCancellationRequested();
        }
        catch (OperationCanceledException)
        {
            // that was the point
        }
    }

    private void TryCompile(Action prepare)
    {
        try
        {
            prepare();
            UseWhatCallsDontShow();
            UseAngles();
            foreach (var type in _assemblies.SelectMany(static assembly => assembly.GetTypes()).Where(IsForPlayers))
            {
                if (type.IsSubclassOf(typeof(Component)) && !type.ContainsGenericParameters)
                    ComponentHooks.Prepare(type);

                // Generic types are compiled as what others derive from them.
                for (var part = type; part != null && IsOurs(part); part = part.BaseType)
                    AddAll(part);
            }
            while (_waiting.TryDequeue(out var next))
                Compile(next.Method, next.Depth);
            UseAngles();
        }
        catch (Exception failure)
        {
            Log.Warning($"The rest is compiled when it is used: {failure.Message}"); // nobody needs to stop for that
        }
    }

    private bool IsOurs(Type type) => _assemblies.Contains(type.Assembly);

    private void AddAll(Type type)
    {
        if (type.ContainsGenericParameters)
            return;
        foreach (var method in MethodsOf(type))
        {
            if (!IsSeldomCalled(method.Name))
                Add(method, 0);
        }
    }

    private void Add(MethodBase method, int depth)
    {
        if (depth <= Deepest && !method.ContainsGenericParameters
            && _seen.Add((method.MethodHandle.Value, HasValues(FillingOf(method)) ? method.DeclaringType!.TypeHandle.Value : 0)))
            _waiting.Enqueue((method, depth));
    }

    private static void Prepare(MethodBase method)
    {
        if (method.IsVirtual)
            _ = method.MethodHandle.GetFunctionPointer(); // the runtime passes over one that has no address yet
        RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(FillingOf(method), static it => it.TypeHandle));
    }

    private void Compile(MethodBase method, int depth)
    {
        if (method.GetMethodBody() == null)
            return;
        Prepare(method);
        foreach (var called in Calls.Of(method))
        {
            var (type, filling) = (called.DeclaringType!, FillingOf(called));
            if (!IsOurs(type) && (type.IsArray || (IsReadyMade(type) && !HasValues(filling))))
                continue;
            if (type.Name.StartsWith("Debug", StringComparison.Ordinal))
                continue; // each wait has a twin for debuggers
            var isOfAWait = type.Namespace == typeof(AsyncTaskMethodBuilder).Namespace;
            var deeper = IsOurs(type) || isOfAWait ? depth : depth + 1;
            Add(called, deeper);
            if (called.Name == nameof(AsyncTaskMethodBuilder.Start) && isOfAWait && filling is [.., { IsGenericType: true } steps])
                AddAll(steps); // the body of a generic method that waits
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(EqualityComparer<>))
                AddComparer(type);
            if (called.IsConstructor && filling.Length > 0)
            {
                foreach (var offered in MethodsOf(type).Where(it => isOfAWait ? !IsNeverCalled(it.Name) : IsAlwaysCalled(it)))
                    Add(offered, deeper);
            }
        }
    }

    /// <summary>The runtime chooses its class, so no call names that.</summary>
    private void AddComparer(Type comparer)
    {
        if (!_comparers.Add(comparer))
            return;
        var chosen = comparer.GetProperty(nameof(EqualityComparer<>.Default))!.GetValue(null)!.GetType();
        foreach (var method in MethodsOf(chosen).Concat(MethodsOf(comparer.GenericTypeArguments[0])))
        {
            var isOfObjects = method.GetParameters() is [{ ParameterType: var only }] && only == typeof(object);
            if (method.Name is nameof(Equals) or nameof(GetHashCode) or nameof(Array.IndexOf) && !isOfObjects)
                Add(method, Deepest - 1);
        }
    }

    /// <summary>Of what is written for every record.</summary>
    private static bool IsSeldomCalled(string name) => name is "ToString" or "PrintMembers" or "GetHashCode" or "Equals" or "op_Inequality"
        or "op_Equality" or "get_EqualityContract";

    /// <summary>Of a wait: they are for debuggers and for the thread pool.</summary>
    private static bool IsNeverCalled(string name) =>
        name is "ExecuteFromThreadPool" || name.EndsWith("GetStateMachineObject", StringComparison.Ordinal);

    /// <summary>Of all that a library's object offers through interfaces.</summary>
    private static bool IsAlwaysCalled(MethodBase method) => method.IsVirtual
        && (method.Name is "MoveNext" or "Dispose" or "GetEnumerator" or "ToList" or "ToArray"
            or "TryGetValue" or "ContainsKey" or "get_Item" || method.Name.EndsWith(">.GetEnumerator", StringComparison.Ordinal));
}
