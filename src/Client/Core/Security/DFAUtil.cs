using System.Runtime.InteropServices;
using System.Text;

namespace ZorvPlugin.Security;

/// <summary>
/// Replaces each sensitive word with one mask character. Matching ignores case and prefers the shortest word; a word that begins
/// inside a failed match is not found.
/// </summary>
public static class DFAUtil
{
    /// <summary>A node of the word tree: one character, with the characters that may follow it.</summary>
    public sealed class Node(char c, int flag = 0)
    {
        public readonly char c = c;

        /// <summary>1 where a word ends.</summary>
        public int flag = flag;

        /// <summary>In the order of their characters.</summary>
        public readonly List<Node> nodes = [];
    }

    readonly record struct Letter(char C) : IComparable<Node>
    {
        public int CompareTo(Node? node) => C - node!.c;
    }

    /// <summary>In characters. The tree takes a hundred times the memory of the list.</summary>
    const int LongestList = 1 << 22;

    public static char replaySymbol = '*';

    static readonly Node rootNode = new('R');
    static bool isInit;

    /// <summary>Adds a list of words, with commas or line breaks between them.</summary>
    /// <exception cref="InvalidDataException">The list is too long.</exception>
    public static void Init(string text)
    {
        if (text.Length > LongestList)
            throw new InvalidDataException("The list of sensitive words is too long");
        createTree(text.Split([',', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries));
        isInit = true;
    }

    /// <summary>The text with its sensitive words masked; <paramref name="isLimit"/> tells whether there were any.</summary>
    public static string FilterWords(string input, out bool isLimit)
    {
        isLimit = false;
        if (!isInit)
            return input;
        var output = new StringBuilder(input.Length);
        var node = rootNode;
        var matched = 0;
        foreach (var character in input)
        {
            output.Append(character);
            var c = char.ToLowerInvariant(character);
            var next = findNode(node, c);
            if (next is null)
            {
                matched = 0;
                next = findNode(rootNode, c);
            }
            matched = next is null ? 0 : matched + 1;
            if (next is { flag: 1 })
            {
                output.Length -= matched;
                output.Append(replaySymbol);
                isLimit = true;
                next = null;
                matched = 0;
            }
            node = next ?? rootNode;
        }
        return output.ToString();
    }

    static void createTree(string[] arr)
    {
        foreach (var entry in arr)
            if (entry.Trim().ToLowerInvariant() is { Length: > 0 } word)
                insertNode(rootNode, word, 0);
    }

    static void insertNode(Node node, string cs, int index)
    {
        for (; index < cs.Length; index++)
        {
            var next = findNode(node, cs[index]);
            if (next is null)
                node.nodes.Insert(~placeOf(node, cs[index]), next = new(cs[index]));
            node = next;
        }
        node.flag = 1;
    }

    static Node? findNode(Node node, char c) => placeOf(node, c) is >= 0 and var place ? node.nodes[place] : null;

    /// <summary>Below 0 when there is no such child: then it is the complement of the place where it would be.</summary>
    static int placeOf(Node node, char c) => CollectionsMarshal.AsSpan(node.nodes).BinarySearch(new Letter(c));
}
