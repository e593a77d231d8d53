/*
 * Finds pairs of source files where compiled code of the one uses something from the other, by
 * reading an assembly's metadata and IL next to its portable PDB. ReadFrom opens both, and the
 * constructor does the whole walk: ReadType takes base type and interfaces, ReadMethod takes
 * signatures and instructions. Both hand what they meet to the Add overloads, which reduce a
 * handle to type or method definitions and ask GetFile for the path. The class serves as its own
 * signature decoder, where a decoded type is the list of this assembly's type definitions that it
 * mentions. A file that uses itself gives a pair too.
 */
using System.Collections.Immutable;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

using Types = System.Collections.Immutable.ImmutableArray<System.Reflection.Metadata.TypeDefinitionHandle>;

namespace Quarnel.Game.Tests;

/// <summary>Which source file uses which, read from compiled code and its debug information. Constants leave no trace there.</summary>
internal sealed class CodeArrows : ISignatureTypeProvider<Types, object?>
{
    /// <summary>
    /// Opens a two-byte instruction code. The second byte must be read before the code can be
    /// looked up, as in FE 01 for ceq.
    /// </summary>
    private const byte LongCode = 0xFE;

    /// <summary>Under this mark the compiler notes the files of types that have no code.</summary>
    private static readonly Guid TypeFiles = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");

    /// <summary>
    /// Tells how to step over an instruction's operand. The key is the signed 16-bit OpCode.Value,
    /// so 0xFE01 stands here as -511, and ReadMethod has to cast to short to meet it.
    /// </summary>
    private static readonly Dictionary<short, OperandType> Operands = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static it => it.Value, static it => it.OperandType);

    private readonly MetadataReader _code;
    private readonly MetadataReader _debug;
    private readonly HashSet<(string From, string To)> _found = [];

    /// <summary>
    /// Both readers must be set before the loop, since ReadType needs the one for types and the
    /// other for files.
    /// </summary>
    private CodeArrows(PEReader program, MetadataReader debug)
    {
        (_code, _debug) = (program.GetMetadataReader(), debug);
        foreach (var type in _code.TypeDefinitions)
            ReadType(program, type);
    }

    /// <summary>The files' paths, as they were compiled.</summary>
    public static IReadOnlySet<(string From, string To)> ReadFrom(string program)
    {
        // The readers are closed on return, which is fine for the result: by then the set is
        // filled and holds plain strings. The PDB must lie beside the program under the same base
        // name, or opening it throws.
        using var code = new PEReader(File.OpenRead(program));
        using var debug = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(program, ".pdb")));
        return new CodeArrows(code, debug.GetMetadataReader())._found;
    }

    Types ISimpleTypeProvider<Types>.GetTypeFromDefinition(MetadataReader reader, TypeDefinitionHandle type, byte rawTypeKind) => [type];

    /// <summary>
    /// Types of other assemblies arrive as references. They have no definition here to find a file
    /// for, so they count as nothing, as primitives do.
    /// </summary>
    Types ISimpleTypeProvider<Types>.GetTypeFromReference(MetadataReader reader, TypeReferenceHandle type, byte rawTypeKind) => [];

    Types ISimpleTypeProvider<Types>.GetPrimitiveType(PrimitiveTypeCode type) => [];

    Types ISignatureTypeProvider<Types, object?>.GetTypeFromSpecification(
        MetadataReader reader, object? context, TypeSpecificationHandle type, byte rawTypeKind) => Decode(type);

    Types ISignatureTypeProvider<Types, object?>.GetGenericMethodParameter(object? context, int index) => [];

    Types ISignatureTypeProvider<Types, object?>.GetGenericTypeParameter(object? context, int index) => [];

    Types ISignatureTypeProvider<Types, object?>.GetFunctionPointerType(MethodSignature<Types> signature) => [];

    Types ISignatureTypeProvider<Types, object?>.GetModifiedType(Types modifier, Types type, bool isRequired) => type;

    Types ISignatureTypeProvider<Types, object?>.GetPinnedType(Types type) => type;

    Types IConstructedTypeProvider<Types>.GetArrayType(Types type, ArrayShape shape) => type;

    Types IConstructedTypeProvider<Types>.GetByReferenceType(Types type) => type;

    Types IConstructedTypeProvider<Types>.GetPointerType(Types type) => type;

    /// <summary>
    /// The generic type and its arguments count alike: List&lt;Foo&gt; gives [] and [Foo], so Foo,
    /// and a generic type defined here gives itself as well.
    /// </summary>
    Types IConstructedTypeProvider<Types>.GetGenericInstantiation(Types type, ImmutableArray<Types> arguments) =>
        [.. type, .. arguments.SelectMany(static it => it)];

    Types ISZArrayTypeProvider<Types>.GetSZArrayType(Types type) => type;

    private Types Decode(TypeSpecificationHandle type) => _code.GetTypeSpecification(type).DecodeSignature(this, null);

    private void ReadType(PEReader program, TypeDefinitionHandle handle)
    {
        var type = _code.GetTypeDefinition(handle);
        // A type spread over several folders has no file of its own, so its base type and
        // interfaces are passed over. Its methods are still read below, each under its own file.
        if (GetFile(handle) is { } file)
        {
            Add(file, type.BaseType);
            foreach (var contract in type.GetInterfaceImplementations())
                Add(file, _code.GetInterfaceImplementation(contract).Interface);
        }
        foreach (var method in type.GetMethods())
            ReadMethod(program, method);
    }

    private void ReadMethod(PEReader program, MethodDefinitionHandle handle)
    {
        var method = _code.GetMethodDefinition(handle);
        var places = new Queue<(int Offset, string File)>(GetPlaces(handle));
        // Without a file to start from there is nothing to write as From, so such a method is left
        // out, signature included.
        if (!places.TryDequeue(out var place))
            return;
        var (file, signature) = (place.File, method.DecodeSignature(this, null));
        Add(file, [.. signature.ReturnType, .. signature.ParameterTypes.SelectMany(static it => it)]);
        // Address zero means that the method has no IL body to walk.
        if (method.RelativeVirtualAddress == 0)
            return;

        var steps = program.GetMethodBody(method.RelativeVirtualAddress).GetILReader();
        while (steps.RemainingBytes > 0)
        {
            // A file holds until the offset of the next place is reached. With places (0, A) and
            // (12, B), an instruction at 14 counts for B. This must come before the code is read,
            // as reading moves the offset.
            while (places.TryPeek(out place) && place.Offset <= steps.Offset)
                file = places.Dequeue().File;
            var code = steps.ReadByte();
            // A one-byte code is its own key, 0x28 for call. After FE the two bytes are joined: FE
            // 06 becomes (short)0xFE06.
            var operand = Operands[code == LongCode ? (short)((code << 8) | steps.ReadByte()) : code];
            // These four kinds carry a metadata token, and reading its four bytes also moves on to
            // the next instruction. Any other operand is skipped by size, for one wrong step would
            // make the rest of the body read as nonsense.
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                Add(file, MetadataTokens.EntityHandle(steps.ReadInt32()));
            else
                steps.Offset += GetSize(operand, steps);
        }
    }

    /// <summary>
    /// The reader is a struct and comes as a copy, so reading the count of a switch does not move
    /// the caller's. The count's own four bytes are therefore part of the size: three targets make
    /// 4 + 4 * 3 = 16.
    /// </summary>
    private static int GetSize(OperandType operand, BlobReader next) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + (4 * next.ReadInt32()),
        _ => 4,
    };

    private void Add(string from, EntityHandle used)
    {
        // An interface, for one, has no base type and gives a nil handle. Kinds that the switch
        // does not list, such as references to foreign types, add nothing either.
        if (used.IsNil)
            return;
        switch (used.Kind)
        {
            case HandleKind.TypeDefinition:
                Add(from, [(TypeDefinitionHandle)used]);
                break;
            case HandleKind.TypeSpecification:
                Add(from, Decode((TypeSpecificationHandle)used));
                break;
            case HandleKind.FieldDefinition:
                Add(from, [_code.GetFieldDefinition((FieldDefinitionHandle)used).GetDeclaringType()]);
                break;
            // A member of a constructed generic type or of another assembly. Its parent is sent
            // through again: a type specification is decoded, a foreign type reference ends there.
            case HandleKind.MemberReference:
                Add(from, _code.GetMemberReference((MemberReferenceHandle)used).Parent);
                break;
            // A call of a generic method uses both the method and its type arguments, so
            // Make<Foo>() points to the file of Make and to that of Foo.
            case HandleKind.MethodSpecification:
                var call = _code.GetMethodSpecification((MethodSpecificationHandle)used);
                Add(from, call.Method);
                Add(from, [.. call.DecodeSignature(this, null).SelectMany(static it => it)]);
                break;
            case HandleKind.MethodDefinition when GetFile((MethodDefinitionHandle)used) is { } file: // of a type that has several
                _found.Add((from, file));
                break;
            // Reached when the method has no single file, as an abstract one without a body. Then
            // the file of its type stands in, if that has one.
            case HandleKind.MethodDefinition:
                Add(from, [_code.GetMethodDefinition((MethodDefinitionHandle)used).GetDeclaringType()]);
                break;
        }
    }

    private void Add(string from, Types types)
    {
        foreach (var type in types)
        {
            if (GetFile(type) is { } file)
                _found.Add((from, file));
        }
    }

    /// <summary>null for a type that lies in several folders: there its methods tell.</summary>
    private string? GetFile(TypeDefinitionHandle handle)
    {
        var type = _code.GetTypeDefinition(handle);
        // Two differing folders are enough to know that there are several, hence Take(2). Methods
        // in A/X.cs and A/Y.cs give the first file found, those in A/X.cs and B/X.cs give null.
        var files = type.GetMethods().Select(GetFile).OfType<string>().DistinctBy(Path.GetDirectoryName).Take(2).ToList();
        if (files.Count > 0)
            return files.Count == 1 ? files[0] : null;
        // Only a type none of whose methods has a file gets this far, such as an interface or an
        // enum. The note's blob begins with the row number of a document, and that first one is
        // taken.
        foreach (var note in _debug.GetCustomDebugInformation(handle).Select(_debug.GetCustomDebugInformation))
        {
            if (_debug.GetGuid(note.Kind) == TypeFiles)
                return GetName(MetadataTokens.DocumentHandle(_debug.GetBlobReader(note.Value).ReadCompressedInteger()));
        }
        // A nested type without any trace of its own takes the file of the type around it,
        // outwards until one is found or none is left.
        return type.GetDeclaringType() is { IsNil: false } outer ? GetFile(outer) : null;
    }

    /// <summary>From where on its code stands in which file: what fields begin with is one method, though they stand in several.</summary>
    private IEnumerable<(int Offset, string File)> GetPlaces(MethodDefinitionHandle method) => GetFile(method) is { } file
        ? [(0, file)]
        : _debug.GetMethodDebugInformation(method).GetSequencePoints().Select(point => (point.Offset, GetName(point.Document)));

    /// <summary>
    /// The document is nil both when a method has no sequence points and when they lie in several
    /// documents. GetPlaces then goes through the points themselves.
    /// </summary>
    private string? GetFile(MethodDefinitionHandle method) =>
        _debug.GetMethodDebugInformation(method).Document is { IsNil: false } file ? GetName(file) : null;

    private string GetName(DocumentHandle file) => _debug.GetString(_debug.GetDocument(file).Name);
}
