using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

// Marks the methods of a built assembly as not inlinable, because inlined copies would keep the old body after a script replaces the
// method. Struct methods and automatic properties are left alone. The flags are patched in place, so debugging still works. Arguments:
// the assembly, and a namespace that scripts cannot change.

const int FlagsInRow = 4; // follows the address of the body

var file = File.ReadAllBytes(args[0]);
using var assembly = new PEReader(new MemoryStream(file));
var metadata = assembly.GetMetadataReader();
var table = assembly.PEHeaders.MetadataStartOffset + metadata.GetTableMetadataOffset(TableIndex.MethodDef);
var row = metadata.GetTableRowSize(TableIndex.MethodDef);

foreach (var typeHandle in metadata.TypeDefinitions)
{
    var type = metadata.GetTypeDefinition(typeHandle);
    if (metadata.GetString(type.Namespace) == args[1] || IsStructure(type) || IsGenerated(type.GetCustomAttributes()))
        continue;
    foreach (var handle in type.GetMethods())
    {
        var method = metadata.GetMethodDefinition(handle);
        if (method.RelativeVirtualAddress == 0 || IsGenerated(method.GetCustomAttributes()))
            continue;
        var flags = (method.ImplAttributes | MethodImplAttributes.NoInlining) & ~MethodImplAttributes.AggressiveInlining;
        var place = table + (MetadataTokens.GetRowNumber(handle) - 1) * row + FlagsInRow;
        BinaryPrimitives.WriteUInt16LittleEndian(file.AsSpan(place), (ushort)flags);
    }
}
File.WriteAllBytes(args[0], file);

bool IsStructure(TypeDefinition type) =>
    type.BaseType.Kind == HandleKind.TypeReference && Name(type.BaseType) is "ValueType" or "Enum";

bool IsGenerated(CustomAttributeHandleCollection attributes)
{
    foreach (var handle in attributes)
        if (metadata.GetCustomAttribute(handle).Constructor is { Kind: HandleKind.MemberReference } constructor
            && metadata.GetMemberReference((MemberReferenceHandle)constructor).Parent is { Kind: HandleKind.TypeReference } parent
            && Name(parent) == "CompilerGeneratedAttribute")
            return true;
    return false;
}

string Name(EntityHandle type) => metadata.GetString(metadata.GetTypeReference((TypeReferenceHandle)type).Name);
